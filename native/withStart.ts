import { type ConfigPlugin, withAppDelegate, withMainActivity, withPodfile } from 'expo/config-plugins';

/** The name under which the app registers its root component. */
const registryName = 'KovDeliveryClientApp';

/** Replaces a string in a native file, unless an earlier run has already done so. */
const replaceOnce = (text: string, anchor: string, replacement: string) => {
  if (text.includes(replacement)) return text;
  if (!text.includes(anchor)) throw new Error(`The native project has no "${anchor}" any more.`);
  return text.replace(anchor, () => replacement);
};

const onCreate = 'override fun onCreate(savedInstanceState: Bundle?) {';
const onBackPressed = 'override fun invokeDefaultOnBackPressed() {';

/** Keeps the newest intent, because the app looks there for the notification that opened it. */
const onNewIntent = `override fun onNewIntent(newIntent: Intent) {
    intent = newIntent
    super.onNewIntent(newIntent)
  }`;

/** Drops the old intent if the guest returns to the app, for example from the list of recent apps. */
const dropOldIntent = `val isReturning = savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (isReturning) intent = Intent(this, javaClass)`;

/**
 * Back only hides the activity. If it closed the activity, the app's code would go on running and miss the next link.
 */
const hideActivity = 'if (moveTaskToBack(true)) return';

/** Sets the root component of the Android app, and controls which link or notification it handles. */
const patchMainActivity = (activity: string) => {
  let text = replaceOnce(activity, '"main"', `"${registryName}"`);
  text = replaceOnce(text, 'import android.os.Build\n', 'import android.content.Intent\nimport android.os.Build\n');
  text = replaceOnce(text, onCreate, `${onNewIntent}\n\n  ${onCreate}\n    ${dropOldIntent}`);
  return replaceOnce(text, onBackPressed, `${onBackPressed}\n      ${hideActivity}`);
};

/**
 * Starts the root component under its registered name. On iOS, also starts Firebase, because Firebase's own plugin
 * can't edit this version's AppDelegate. Installs Firebase with CocoaPods, because the app uses static frameworks.
 */
const withStart: ConfigPlugin = (config) => {
  config = withMainActivity(config, (mod) => {
    mod.modResults.contents = patchMainActivity(mod.modResults.contents);
    return mod;
  });
  config = withAppDelegate(config, (mod) => {
    const window = 'var window: UIWindow?';
    const start = 'return super.application(application, didFinish';
    const text = mod.modResults.contents;
    mod.modResults.contents = replaceOnce(
      replaceOnce(text, window, `${window}\n  var reactNativeFactoryModuleName: String { "${registryName}" }`),
      start,
      `FirebaseApp.configure()\n    ${start}`,
    );
    return mod;
  });
  return withPodfile(config, (mod) => {
    const useCocoaPods = '$RNFirebaseDisableSPM = true\n';
    if (!mod.modResults.contents.includes(useCocoaPods))
      mod.modResults.contents = useCocoaPods + mod.modResults.contents;
    return mod;
  });
};

export default withStart;
