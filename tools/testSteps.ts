import { spawn } from 'node:child_process';
import { copyFileSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { startStandIn } from '../stand-in/server.ts';
import { findBrowser } from './browser.ts';
import { commandLine } from './commandLine.ts';
import { buildSettings } from './settings.ts';

export interface Outcome {
  passed: number;
  failed: number;
  output: string;
}

/** Where the test runners write their reports. */
export const resultsFolder = 'test-results';

const outcomeOf = (hasPassed: boolean, output: string): Outcome => ({
  passed: hasPassed ? 1 : 0,
  failed: hasPassed ? 0 : 1,
  output,
});

const run = (command: string, args: string[], env: Record<string, string> = {}, cwd?: string) =>
  new Promise<Outcome>((done) => {
    const child = spawn(...commandLine(command, args), {
      env: { ...process.env, ...env },
      cwd,
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    child.stdout.on('data', (chunk) => (output += chunk));
    child.stderr.on('data', (chunk) => (output += chunk));
    child.on('error', (error) => done(outcomeOf(false, error.message)));
    child.on('exit', (code) => done(outcomeOf(code === 0, output)));
  });

const readReport = (name: string) => JSON.parse(readFileSync(`${resultsFolder}/${name}.json`, 'utf8'));

/** Replaces the outcome of a test runner with the number of tests in its report. */
const countTests = ({ failed, output }: Outcome, readCounts: () => { passed: number; failed: number }): Outcome => {
  try {
    const counts = readCounts();
    // The runner can also fail for a reason other than a failed test.
    return { passed: counts.passed, failed: Math.max(counts.failed, failed), output };
  } catch {
    return outcomeOf(false, output);
  }
};

const runUnitTests = async () => {
  const outcome = await run('jest', ['--silent', '--json', '--outputFile', `${resultsFolder}/unit.json`]);
  return countTests(outcome, () => {
    const { numPassedTests, numFailedTests } = readReport('unit');
    return { passed: numPassedTests, failed: numFailedTests };
  });
};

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

/** Runs the browser tests whose names match `namePattern`, or all of them if there is none. */
const playJourneys = async (namePattern?: string) => {
  const browser = findBrowser();
  if (!browser)
    return outcomeOf(false, 'No browser was found and none could be installed. Set CHROMIUM to the path of a browser.');
  const standIn = await startStandIn({
    port: 0,
    appFolder: 'dist/browser',
    settings: buildSettings(),
    isLively: false,
  });
  const outcome = await run('playwright', ['test', ...(namePattern ? ['--grep', namePattern] : [])], {
    CHROMIUM: browser,
    STAND_IN: `http://localhost:${standIn.port}`,
  });
  await standIn.close();
  return countTests(outcome, () => {
    const { expected, unexpected, flaky } = readReport('journeys').stats;
    return { passed: expected, failed: unexpected + flaky };
  });
};

export const steps: Record<string, (journeyPattern?: string) => Promise<Outcome>> = {
  types: () => run('tsc', ['--pretty']),
  'browser types': () => run('tsc', ['--pretty', '--project', 'tools/tsconfig.browser.json']),
  lint: () => run('eslint', ['--max-warnings', '0', '.']),
  format: () => run('prettier', ['--check', '--log-level', 'warn', '.']),
  imports: () => run('depcruise', ['--config', '.dependency-cruiser.cjs', 'src', 'stand-in', 'e2e', 'tools']),
  unused: () => run('knip', []),
  labels: () => run('node', ['tools/checkLabels.ts']),
  unit: runUnitTests,
  'stand-in': () => run('node', ['--test', 'stand-in/**/*.test.ts']),
  android: () => run('node', ['--test', 'tools/phone.test.ts']),
  ios: generateIosProject,
  phones: () => bundle('phones', ['android', 'ios']),
  browser: () => bundle('browser', ['web'], { EXPO_PUBLIC_IS_DEVELOPMENT: 'yes' }),
  journeys: playJourneys,
};
