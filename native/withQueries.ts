import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const queryFor = (scheme: string) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

/** Names the apps of other makers whose links this one opens: Android hides from it all that are not named. */
const withQueries: ConfigPlugin<string[]> = (config, schemes) =>
  withAndroidManifest(config, (mod) => {
    const { queries } = mod.modResults.manifest;
    // The file may be one that was written before.
    const known = queries.flatMap(({ intent = [] }) => intent.map(({ data }) => data?.[0]?.$['android:scheme']));
    const intent = schemes.filter((scheme) => !known.includes(scheme)).map(queryFor);
    if (intent.length > 0) queries.push({ intent });
    return mod;
  });

export default withQueries;
