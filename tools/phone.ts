// Generates the native project for Android or iOS, builds the app and installs it on a phone or emulator.
import { execFile, spawn, spawnSync } from 'node:child_process';
import { hostname } from 'node:os';
import { join } from 'node:path';
import { commandLine } from './commandLine.ts';
import { findStandInPort } from './ports.ts';
import { buildSettings, demoSettingNames } from './settings.ts';

const system = process.argv[2] === 'ios' ? 'ios' : 'android';
const options = process.argv.slice(3);
const androidSdk = process.env.ANDROID_HOME ?? process.env.ANDROID_SDK_ROOT;
const has = (command: string, args: string[]) => spawnSync(command, args, { stdio: 'ignore' }).status === 0;

const missingForAndroid = () => {
  // Check JAVA_HOME first, like Gradle does, because Android Studio doesn't add its Java to the PATH.
  const java = process.env.JAVA_HOME ? join(process.env.JAVA_HOME, 'bin', 'java') : 'java';
  if (!androidSdk) return 'the Android SDK (install Android Studio and set ANDROID_HOME)';
  if (!has(java, ['-version'])) return 'a Java development kit';
  return undefined;
};

const missingForIos = () => {
  if (process.platform !== 'darwin') return 'a Mac, because iPhone apps can only be built on one';
  if (!has('xcodebuild', ['-version'])) return 'Xcode, from the App Store';
  if (!has('pod', ['--version'])) return 'CocoaPods (brew install cocoapods)';
  return undefined;
};

const missing = system === 'ios' ? missingForIos() : missingForAndroid();
if (missing) {
  console.error(`The ${system === 'ios' ? 'iOS' : 'Android'} app can't be built here. It needs ${missing}.`);
  process.exit(1);
}
const demoNames = demoSettingNames();
if (demoNames.length > 0) console.log(`These settings still have their demo values: ${demoNames.join(', ')}`);

const server = new URL(buildSettings().BASE_URL ?? '');

/**
 * Forwards a port from all connected phones to this machine, because "localhost" on a phone is the phone itself. Also
 * forwards it from phones that are connected later.
 */
const connectAndroidPhones = (port: string) => {
  const adb = join(androidSdk!, 'platform-tools', 'adb');
  const forwardPort = (phone: string) =>
    execFile(adb, ['-s', phone, 'reverse', `tcp:${port}`, `tcp:${port}`], (error) => {
      if (error) console.log(`${phone} can't reach the stand-in: ${error.message}`);
    });

  let connected: string[] = [];
  const connectNewPhones = () =>
    execFile(adb, ['devices'], (_, list) => {
      const phones = Array.from(list.matchAll(/^(\S+)\tdevice\b/gm), ([, name = '']) => name);
      for (const phone of phones) if (!connected.includes(phone)) forwardPort(phone);
      connected = phones;
    });
  connectNewPhones();
  setInterval(connectNewPhones, 2000).unref();
};

const connectToStandIn = async () => {
  // If the port in the settings was taken, "npm start" uses another one.
  const port = String(await findStandInPort(Number(server.port || 80)));
  server.port = port;
  process.env.BASE_URL = server.href;
  console.log('The app uses the stand-in server on this machine, so keep "npm start" running.');
  if (system === 'android') connectAndroidPhones(port);
  else console.log(`For a real iPhone, set BASE_URL=http://${hostname()}:${port}${server.pathname} in .env.`);
};

if (server.protocol === 'http:' && options.some((option) => /release/i.test(option)))
  console.log("Release builds only use https, so this one can't reach the server in BASE_URL.");
else if (server.hostname === 'localhost') await connectToStandIn();

// `run.mjs` keeps Expo offline, but a phone build has to download native packages.
delete process.env.EXPO_OFFLINE;

// Run this even if the native project exists, so that it gets the current settings.
const prebuild = commandLine('expo', ['prebuild', '--no-clean', '--platform', system]);
if (spawnSync(...prebuild, { stdio: 'inherit' }).status !== 0) process.exit(1);
const build = spawn(...commandLine('expo', [`run:${system}`, ...options]), { stdio: 'inherit' });
build.on('exit', (code) => process.exit(code ?? 1));
