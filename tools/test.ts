// Runs all checks and tests:       npm test
// Runs single steps:               npm test -- unit journeys
// Runs some journeys by name:      npm test -- journeys="first run"
import { spawn } from 'node:child_process';
import { copyFileSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { parseEnv } from 'node:util';
import { startStandIn } from '../stand-in/server.ts';
import { findBrowser } from './browser.ts';
import { commandLine } from './commandLine.ts';
import { buildSettings } from './settings.ts';

interface Outcome {
  passed: number;
  failed: number;
  output: string;
}
type Step = () => Promise<Outcome>;

// Always test the demo restaurant, even if `.env` has other settings.
Object.assign(process.env, parseEnv(readFileSync('.env.example', 'utf8')));

const results = 'test-results';
const journeyPattern = process.argv.find((argument) => argument.startsWith('journeys='))?.replace('journeys=', '');

const run = (command: string, args: string[], env: Record<string, string> = {}, cwd?: string) =>
  new Promise<Outcome>((resolve) => {
    const child = spawn(...commandLine(command, args), {
      env: { ...process.env, ...env },
      cwd,
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    child.stdout.on('data', (chunk) => (output += chunk));
    child.stderr.on('data', (chunk) => (output += chunk));
    child.on('error', (error) => resolve({ passed: 0, failed: 1, output: error.message }));
    child.on('exit', (code) => resolve({ passed: code === 0 ? 1 : 0, failed: code === 0 ? 0 : 1, output }));
  });

/** Waits for a test runner to finish, then reads from its report how many tests have passed and failed. */
const countTests = async (
  outcome: Promise<Outcome>,
  read: () => { passed: number; failed: number },
): Promise<Outcome> => {
  const { failed, output } = await outcome;
  try {
    const numbers = read();
    return { passed: numbers.passed, failed: Math.max(numbers.failed, failed), output };
  } catch {
    return { passed: 0, failed: 1, output };
  }
};
const report = (name: string) => JSON.parse(readFileSync(`${results}/${name}.json`, 'utf8'));

const bundle = (folder: string, platforms: string[], env: Record<string, string> = {}) =>
  run(
    'expo',
    ['export', '--output-dir', `dist/${folder}`, ...platforms.flatMap((platform) => ['--platform', platform])],
    { CI: '1', ...env },
  );

/**
 * Generates the iOS project, which fails if a plugin or setting is broken. Uses a temporary folder, because the
 * project's own `ios` folder may be in use.
 */
const generateIosProject = async () => {
  const folder = mkdtempSync(join(tmpdir(), 'ios-'));
  const writtenByExpo = ['android', 'ios', 'package.json'];
  for (const entry of readdirSync('.').filter((name) => !writtenByExpo.includes(name)))
    symlinkSync(resolve(entry), join(folder, entry));
  copyFileSync('package.json', join(folder, 'package.json'));
  const outcome = await run(
    'expo',
    ['prebuild', '--no-install', '--platform', 'ios'],
    { CI: '1', EXPO_NO_GIT_STATUS: '1' },
    folder,
  );
  rmSync(folder, { recursive: true });
  return outcome;
};

const steps: Record<string, Step> = {
  types: () => run('tsc', ['--pretty']),
  'browser types': () => run('tsc', ['--pretty', '--project', 'tools/tsconfig.browser.json']),
  lint: () => run('eslint', ['--max-warnings', '0', '.']),
  format: () => run('prettier', ['--check', '--log-level', 'warn', '.']),
  imports: () => run('depcruise', ['--config', '.dependency-cruiser.cjs', 'src', 'stand-in', 'e2e', 'tools']),
  unused: () => run('knip', []),
  labels: () => run('node', ['tools/checkLabels.ts']),
  unit: () =>
    countTests(run('jest', ['--silent', '--json', '--outputFile', `${results}/unit.json`]), () => {
      const { numPassedTests, numFailedTests } = report('unit');
      return { passed: numPassedTests, failed: numFailedTests };
    }),
  'stand-in': () => run('node', ['--test', 'stand-in/**/*.test.ts']),
  android: () => run('node', ['--test', 'tools/phone.test.ts']),
  ios: generateIosProject,
  phones: () => bundle('phones', ['android', 'ios']),
  browser: () => bundle('browser', ['web'], { EXPO_PUBLIC_IS_DEVELOPMENT: 'yes' }),
  journeys: async () => {
    const browser = findBrowser();
    if (!browser)
      return {
        passed: 0,
        failed: 1,
        output: 'No browser was found and none could be installed. Set CHROMIUM to the path of a browser.',
      };
    const standIn = await startStandIn({
      port: 0,
      appFolder: 'dist/browser',
      settings: buildSettings(),
      isLively: false,
    });
    const env = { CHROMIUM: browser, STAND_IN: `http://localhost:${standIn.port}` };
    const outcome = await countTests(
      run('playwright', ['test', ...(journeyPattern ? ['--grep', journeyPattern] : [])], env),
      () => {
        const { expected, unexpected, flaky } = report('journeys').stats;
        return { passed: expected, failed: unexpected + flaky };
      },
    );
    await standIn.close();
    return outcome;
  },
};

/** The steps of a row run in parallel. Each row waits for the previous one. */
const rows = [
  ['types', 'browser types', 'lint', 'format', 'imports', 'unused', 'labels'],
  ['unit', 'stand-in', 'browser'],
  ['android', 'ios', 'phones'],
  ['journeys'],
];

const chosen = process.argv.slice(2).map((argument) => argument.replace(/=.*/, ''));
const unknown = chosen.filter((name) => !Object.hasOwn(steps, name));
if (unknown.length > 0) {
  console.error(`Unknown step "${unknown.join('", "')}". Available steps: ${Object.keys(steps).join(', ')}.`);
  process.exit(1);
}
// Journeys test the browser build, so rebuild it first. Set KEEP_BUILD=1 to skip this.
if (chosen.includes('journeys') && !chosen.includes('browser') && process.env.KEEP_BUILD !== '1')
  chosen.push('browser');

rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });

const total = { passed: 0, failed: 0 };
const failures: string[] = [];
for (const row of rows) {
  const names = row.filter((name) => chosen.length === 0 || chosen.includes(name));
  await Promise.all(
    names.map(async (name) => {
      const start = Date.now();
      const { passed, failed, output } = await steps[name]!();
      total.passed += passed;
      total.failed += failed;
      const seconds = ((Date.now() - start) / 1000).toFixed(0);
      console.log(`${failed > 0 ? 'FAILED' : 'passed'}  ${name} (${seconds} s)`);
      if (failed > 0) {
        failures.push(name);
        console.log(output.replace(/^/gm, '  '));
      }
    }),
  );
}
if (failures.length > 0) console.log(`Failed: ${failures.join(', ')}`);
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed > 0 ? 1 : 0;
