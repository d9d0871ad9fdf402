// Generates the native project of one system and builds it, where the phone's own tools exist.
import { execFile, spawn, spawnSync } from 'node:child_process';
import { hostname } from 'node:os';
import { join } from 'node:path';
import { commandLine } from './commandLine.ts';
import { standInPort } from './ports.ts';
import { buildSettings, demoSettings } from './settings.ts';

const system = process.argv[2] === 'ios' ? 'ios' : 'android';
const options = process.argv.slice(3);
const androidSdk = process.env.ANDROID_HOME ?? process.env.ANDROID_SDK_ROOT;
const has = (command: string, args: string[]) => spawnSync(command, args, { stdio: 'ignore' }).status === 0;
/** The one that Gradle takes: Android Studio brings its own, which is in no PATH. */
const java = process.env.JAVA_HOME ? join(process.env.JAVA_HOME, 'bin', 'java') : 'java';

const missing = {
  android: () =>
    !androidSdk
      ? 'the Android SDK (install Android Studio and set ANDROID_HOME)'
      : !has(java, ['-version']) && 'a Java development kit',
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

/** On a phone "localhost" is the phone: those on a cable, also one that comes later, are told to ask this machine. */
const connectAndroidPhones = (port: string) => {
  const adb = join(androidSdk!, 'platform-tools', 'adb');
  let connected: string[] = [];
  const connect = () =>
    execFile(adb, ['devices'], (_, list) => {
      const phones = Array.from(list.matchAll(/^(\S+)\tdevice\b/gm), ([, name = '']) => name);
      for (const phone of phones.filter((name) => !connected.includes(name)))
        execFile(adb, ['-s', phone, 'reverse', `tcp:${port}`, `tcp:${port}`], (error) => {
          if (error) console.log(`${phone} does not reach the stand-in: ${error.message}`);
        });
      connected = phones;
    });
  connect();
  setInterval(connect, 2000).unref();
};

const connectToStandIn = async () => {
  // "npm start" may have had to take another port than the one in the settings.
  const port = String(await standInPort(Number(server.port || 80)));
  server.port = port;
  process.env.BASE_URL = server.href;
  console.log('The app talks to the stand-in on this machine: "npm start" has to run.');
  if (system === 'android') connectAndroidPhones(port);
  else console.log(`A real iPhone finds it with BASE_URL=http://${hostname()}:${port}${server.pathname} in .env.`);
};

if (server.protocol === 'http:' && options.some((option) => /release/i.test(option)))
  console.log('A release speaks https only: it will not reach the server in BASE_URL.');
else if (server.hostname === 'localhost') await connectToStandIn();

// The tests run offline; a phone build fetches its native packages.
delete process.env.EXPO_OFFLINE;

// A project that is there already would keep the settings it was made with.
const prebuild = commandLine('expo', ['prebuild', '--no-clean', '--platform', system]);
if (spawnSync(...prebuild, { stdio: 'inherit' }).status !== 0) process.exit(1);
const build = spawn(...commandLine('expo', [`run:${system}`, ...options]), { stdio: 'inherit' });
build.on('exit', (code) => process.exit(code ?? 1));
