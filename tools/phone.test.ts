// Tests `npm run android` from start to finish. Only the phones and Gradle are simulated.
import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { after, before, test } from 'node:test';
import { setTimeout } from 'node:timers/promises';

/** Simulates two connected phones, and logs every command that they get. */
const adb = `#!/bin/sh
echo "$*" >> "$PHONE_LOG"
case "$*" in
  devices*) printf 'List of devices attached\\nA1\\tdevice usb:1 model:One\\nB2\\tdevice usb:2 model:Two\\n' ;;
  wait-for-device\\ reverse*) echo 'error: more than one device/emulator' >&2; exit 1 ;;
  *getprop*) echo arm64-v8a ;;
  *packages*) echo package:com.grubvella.app ;;
esac`;

/** Simulates Gradle, which runs on Java. Creates an empty app file instead of building the app. */
const java = `#!/bin/sh
case "$*" in *assembleDebug*) mkdir -p app/build/outputs/apk/debug; touch app/build/outputs/apk/debug/app-debug.apk ;; esac`;

const folder = mkdtempSync(join(tmpdir(), 'phone-'));
const sdk = join(folder, 'android-sdk');
const phoneLog = join(folder, 'phone.log');

const phoneCommand = (settings: Record<string, string> = {}) => {
  const child = spawn(process.execPath, ['tools/phone.ts', 'android'], {
    cwd: folder,
    detached: true,
    stdio: ['ignore', 'pipe', 'pipe'],
    // Android Studio doesn't add its Java to the PATH, so the command has to find it through JAVA_HOME.
    env: { ...process.env, ANDROID_HOME: sdk, JAVA_HOME: sdk, PHONE_LOG: phoneLog, ...settings },
  });
  let output = '';
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (chunk) => (output += chunk));
  return { child, output: () => output };
};

before(() => {
  const ownEntries = ['android', 'ios', 'package.json', '.expo', '.env'];
  for (const entry of readdirSync('.').filter((name) => !ownEntries.includes(name)))
    symlinkSync(resolve(entry), join(folder, entry));
  copyFileSync('package.json', join(folder, 'package.json'));
  for (const [path, text] of Object.entries({ 'platform-tools/adb': adb, 'bin/java': java })) {
    mkdirSync(dirname(join(sdk, path)), { recursive: true });
    writeFileSync(join(sdk, path), text, { mode: 0o755 });
  }
});
after(() => rmSync(folder, { recursive: true, force: true }));

test('npm run android connects every phone to the stand-in', { timeout: 300_000 }, async () => {
  const { child, output } = phoneCommand({ BASE_URL: 'http://localhost/api/' });
  const phoneCommands = () => (existsSync(phoneLog) ? readFileSync(phoneLog, 'utf8') : '');
  while (child.exitCode === null && !phoneCommands().includes("'am' 'start'")) await setTimeout(200);
  if (child.exitCode === null) process.kill(-child.pid!, 'SIGTERM');
  assert.match(phoneCommands(), /install .*app-debug\.apk[^]*'am' 'start'/, output());
  for (const phone of ['A1', 'B2'])
    assert.match(phoneCommands(), new RegExp(`-s ${phone} reverse tcp:80 tcp:80\\n`), output());
});

const refusedBuilds: { name: string; settings: Record<string, string>; message: RegExp }[] = [
  {
    name: 'the push account is for another app',
    settings: { ANDROID_PACKAGE_NAME: 'com.spicecorner.app' },
    message: /is for com\.grubvella\.app, but this app is com\.spicecorner\.app/,
  },
  {
    name: 'an app for a real server has the demo passcode',
    settings: { BASE_URL: 'https://orders.spicecorner.example/api/' },
    message: /Set PASS_CODE to a passcode of your own/,
  },
  {
    name: 'an app for a real server has no passcode',
    settings: { BASE_URL: 'https://orders.spicecorner.example/api/', PASS_CODE: '' },
    message: /Missing settings: PASS_CODE/,
  },
];
for (const { name, settings, message } of refusedBuilds)
  test(`npm run android stops early if ${name}`, { timeout: 300_000 }, async () => {
    const { child, output } = phoneCommand(settings);
    const code = await new Promise((done) => child.on('exit', done));
    assert.equal(code, 1, output());
    assert.match(output(), message);
  });
