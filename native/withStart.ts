import { type ConfigPlugin, withAppDelegate, withMainActivity, withPodfile } from 'expo/config-plugins';

/** The name under which the app registers its root component. */
const registryName = 'KovDeliveryClientApp';

const put = (text: string, anchor: string, make: (found: string) => string) => {
  if (!text.includes(anchor)) throw new Error(`The native project has no "${anchor}" any more.`);
  return text.replace(anchor, make);
};

/**
 * Starts the root component under its registry name. On iOS it also starts Firebase, whose own plugin
 * does not find its place in this version's AppDelegate, and takes it as pods, which static frameworks need.
 */
const withStart: ConfigPlugin = (config) => {
  config = withMainActivity(config, (mod) => {
    mod.modResults.contents = put(mod.modResults.contents, '"main"', () => `"${registryName}"`);
    return mod;
  });
  config = withAppDelegate(config, (mod) => {
    let text = mod.modResults.contents;
    text = put(
      text,
      'var window: UIWindow?',
      (found) => `${found}\n  var reactNativeFactoryModuleName: String { "${registryName}" }`,
    );
    text = put(
      text,
      'return super.application(application, didFinish',
      (found) => `FirebaseApp.configure()\n    ${found}`,
    );
    mod.modResults.contents = text;
    return mod;
  });
  return withPodfile(config, (mod) => {
    mod.modResults.contents = `$RNFirebaseDisableSPM = true\n${mod.modResults.contents}`;
    return mod;
  });
};

export default withStart;
