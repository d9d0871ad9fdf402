// Starts the stand-in server and the app's bundler, and serves both at one address.
import { spawn } from 'node:child_process';
import { setTimeout as sleep } from 'node:timers/promises';
import { missingSettings } from '../src/constants/buildSettingNames.ts';
import { startStandIn } from '../stand-in/server.ts';
import { commandLine } from './commandLine.ts';
import { findFreePort } from './ports.ts';
import { buildSettings } from './settings.ts';

const settings = buildSettings();
const missing = missingSettings(settings);
if (missing.length > 0) {
  console.error(`Missing settings: ${missing.join(', ')} (see .env.example).`);
  process.exit(1);
}

const wanted = Number(process.env.PORT ?? 4300);
const port = await findFreePort(wanted);
if (port !== wanted) console.log(`Port ${wanted} is in use. Using ${port} instead.`);

const bundlerPort = await findFreePort(port + 1000);
const bundler = spawn(...commandLine('expo', ['start', '--port', String(bundlerPort), '--localhost']), {
  stdio: ['ignore', 'pipe', 'pipe'],
  env: {
    ...process.env,
    BASE_URL: `http://localhost:${port}/api/`,
    BROWSER: 'none',
    EXPO_PUBLIC_IS_DEVELOPMENT: 'yes',
  },
});
/** Leaves out the bundler's other messages, such as its own address. */
const printProblems = (chunk: Buffer) => {
  const text = String(chunk);
  if (/error|failed|unable/i.test(text) && !text.includes('DevTools')) process.stdout.write(text);
};
bundler.stdout.on('data', printProblems);
bundler.stderr.on('data', printProblems);

const standIn = await startStandIn({
  port,
  appUrl: `http://localhost:${bundlerPort}`,
  settings,
  isLively: true,
});

const end = async (code = 0) => {
  bundler.kill('SIGINT');
  await standIn.close();
  process.exit(code);
};
process.on('SIGINT', () => void end());
process.on('SIGTERM', () => void end());
bundler.on('exit', (code) => {
  console.error('The bundler has stopped.');
  void end(code ?? 1);
});

const address = `http://localhost:${port}/`;
const isAppReady = () =>
  fetch(`${address}app/`).then(
    (reply) => reply.ok,
    () => false,
  );
console.log('Building the app ...');
while (!(await isAppReady())) await sleep(500);
console.log(`\n  ${address}\n\nPress Ctrl-C to stop.`);
