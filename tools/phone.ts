// Generates the native project of one system and builds it, where the phone's own tools exist.
import { spawn, spawnSync } from 'node:child_process';
import { hostname } from 'node:os';
import { join } from 'node:path';
import { buildSettings, demoSettings } from './settings.ts';

const system = process.argv[2] === 'ios' ? 'ios' : 'android';
const options = process.argv.slice(3);
const androidSdk = process.env.ANDROID_HOME ?? process.env.ANDROID_SDK_ROOT;
const has = (command: string, args: string[]) => spawnSync(command, args, { stdio: 'ignore' }).status === 0;

const missing = {
  android: () =>
    !androidSdk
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

const server = new URL(buildSettings().BASE_URL ?? '');
const port = server.port || '80';

/** On a phone "localhost" is the phone. An Android phone on the cable can be told to ask this machine instead. */
const connectToStandIn = () => {
  console.log('The app talks to the stand-in on this machine: "npm start" has to run.');
  if (system === 'ios') {
    console.log(`A real iPhone finds it with BASE_URL=http://${hostname()}:${port}${server.pathname} in .env.`);
    return;
  }
  // Waits for the phone, or for the emulator that only starts after the build.
  const reverse = ['reverse', `tcp:${port}`, `tcp:${port}`];
  const adb = spawn(join(androidSdk!, 'platform-tools', 'adb'), ['wait-for-device', ...reverse], { stdio: 'ignore' });
  const explain = () => console.log(`No connection to the phone. Try: adb -s SERIAL-NUMBER ${reverse.join(' ')}`);
  adb.on('error', explain);
  adb.on('exit', (code) => code && explain());
  process.on('exit', () => adb.kill());
};

if (server.protocol === 'http:' && options.some((option) => /release/i.test(option)))
  console.log('A release speaks https only: it will not reach the server in BASE_URL.');
else if (server.hostname === 'localhost') connectToStandIn();

// The tests run offline; a phone build fetches its native packages.
process.env.EXPO_OFFLINE = '';

// A project that is there already would keep the settings it was made with.
const { status } = spawnSync('expo', ['prebuild', '--no-clean', '--platform', system], { stdio: 'inherit' });
if (status !== 0) process.exit(1);
const build = spawn('expo', [`run:${system}`, ...options], { stdio: 'inherit' });
build.on('exit', (code) => process.exit(code ?? 1));
