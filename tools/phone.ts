// Generates the native project of one system and builds it, where the phone's own tools exist.
import { spawnSync } from 'node:child_process';
import { demoSettings } from './settings.ts';

const system = process.argv[2] === 'ios' ? 'ios' : 'android';
const has = (command: string, args: string[]) => spawnSync(command, args, { stdio: 'ignore' }).status === 0;

const missing = {
  android: () =>
    !process.env.ANDROID_HOME && !process.env.ANDROID_SDK_ROOT
      ? 'the Android SDK (install Android Studio and set ANDROID_HOME)'
      : !has('java', ['-version']) && 'a Java development kit',
  ios: () =>
    process.platform !== 'darwin'
      ? 'a Mac: Apple lets iPhone apps be built nowhere else'
      : !has('xcodebuild', ['-version'])
        ? 'Xcode, from the App Store'
        : !has('pod', ['--version']) && 'CocoaPods (brew install cocoapods)',
}[system]();

if (missing) {
  console.error(`The ${system === 'ios' ? 'iOS' : 'Android'} app can't be built here. It needs ${missing}.`);
  process.exit(1);
}
const untouched = demoSettings();
if (untouched.length > 0) console.log(`These settings still have the values of the demo: ${untouched.join(', ')}`);

// The tests run offline; a phone build fetches its native packages.
process.env.EXPO_OFFLINE = '';
process.exitCode = spawnSync('expo', [`run:${system}`, ...process.argv.slice(3)], { stdio: 'inherit' }).status ?? 1;
