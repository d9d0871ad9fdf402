import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const portraitProperty = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/** Keeps the app in portrait. Since Android 16, tablets and foldables rotate all apps that don't opt out. */
const withPortraitTablets: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    const { property: properties = [] } = application as { property?: { $: { [attribute: string]: string } }[] };
    const otherProperties = properties.filter(({ $ }) => $['android:name'] !== portraitProperty);
    Object.assign(application, {
      property: [...otherProperties, { $: { 'android:name': portraitProperty, 'android:value': 'true' } }],
    });
    return mod;
  });

export default withPortraitTablets;
