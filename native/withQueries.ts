import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const queryFor = (scheme: string) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

/** Lists the URL schemes of other apps that this app opens. Android hides all apps that aren't listed. */
const withQueries: ConfigPlugin<string[]> = (config, schemes) =>
  withAndroidManifest(config, (mod) => {
    const { queries } = mod.modResults.manifest;
    // An earlier run may have added some of them to the manifest.
    const known = queries.flatMap(({ intent = [] }) => intent.map(({ data }) => data?.[0]?.$['android:scheme']));
    const intent = schemes.filter((scheme) => !known.includes(scheme)).map(queryFor);
    if (intent.length > 0) queries.push({ intent });
    return mod;
  });

export default withQueries;
