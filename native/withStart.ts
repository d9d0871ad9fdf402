import { type ConfigPlugin, withAppDelegate, withMainActivity, withPodfile } from 'expo/config-plugins';

/** The name under which the app registers its root component. */
const registryName = 'KovDeliveryClientApp';

/** Changes a place of a native file, which may have been changed before. */
const put = (text: string, anchor: string, made: string) => {
  if (text.includes(made)) return text;
  if (!text.includes(anchor)) throw new Error(`The native project has no "${anchor}" any more.`);
  return text.replace(anchor, () => made);
};

const opening = 'override fun onCreate(savedInstanceState: Bundle?) {';
const goingBack = 'override fun invokeDefaultOnBackPressed() {';

/**
 * The app's window on Android: its root component, and which link or message counts. The code outlives a window that
 * Back closes, and would not hear of the next link: Back only puts the window aside. Whoever returns from the list of
 * recent apps means the app, and not what once opened it. And a message that is tapped while the system has ended the app
 * behind its window is looked for in the window's intent.
 */
const shapeMainActivity = (activity: string) => {
  let text = put(activity, '"main"', `"${registryName}"`);
  text = put(text, 'import android.os.Build\n', 'import android.content.Intent\nimport android.os.Build\n');
  text = put(
    text,
    opening,
    `override fun onNewIntent(newIntent: Intent) {
    intent = newIntent
    super.onNewIntent(newIntent)
  }

  ${opening}
    val isReturning = savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (isReturning) intent = Intent(this, javaClass)`,
  );
  return put(text, goingBack, `${goingBack}\n      if (moveTaskToBack(true)) return`);
};

/**
 * Starts the root component under its registry name. On iOS it also starts Firebase, whose own plugin
 * does not find its place in this version's AppDelegate, and takes it as pods, which static frameworks need.
 */
const withStart: ConfigPlugin = (config) => {
  config = withMainActivity(config, (mod) => {
    mod.modResults.contents = shapeMainActivity(mod.modResults.contents);
    return mod;
  });
  config = withAppDelegate(config, (mod) => {
    const window = 'var window: UIWindow?';
    const start = 'return super.application(application, didFinish';
    const text = mod.modResults.contents;
    mod.modResults.contents = put(
      put(text, window, `${window}\n  var reactNativeFactoryModuleName: String { "${registryName}" }`),
      start,
      `FirebaseApp.configure()\n    ${start}`,
    );
    return mod;
  });
  return withPodfile(config, (mod) => {
    const pods = '$RNFirebaseDisableSPM = true\n';
    if (!mod.modResults.contents.includes(pods)) mod.modResults.contents = pods + mod.modResults.contents;
    return mod;
  });
};

export default withStart;
