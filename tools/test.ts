// Runs all checks and tests:       npm test
// Runs single steps:               npm test -- unit journeys
// Runs some journeys by name:      npm test -- journeys="first run"
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { resultsFolder, steps } from './testSteps.ts';

// Always test the demo restaurant, even if `.env` has other settings.
Object.assign(process.env, parseEnv(readFileSync('.env.example', 'utf8')));

/** The steps of a stage run in parallel. Each stage waits for the previous one. */
const stages = [
  ['types', 'browser types', 'lint', 'format', 'imports', 'unused', 'labels'],
  ['unit', 'stand-in', 'browser'],
  ['android', 'ios', 'phones'],
  ['journeys'],
];

const options = process.argv.slice(2);
const chosen = options.map((option) => option.replace(/=.*/, ''));
const journeyPattern = options.find((option) => option.startsWith('journeys='))?.replace('journeys=', '');

const unknown = chosen.filter((name) => !Object.hasOwn(steps, name));
if (unknown.length > 0) {
  console.error(`Unknown step "${unknown.join('", "')}". Available steps: ${Object.keys(steps).join(', ')}.`);
  process.exit(1);
}
// Journeys test the browser build, so rebuild it first. Set KEEP_BUILD=1 to skip this.
if (chosen.includes('journeys') && !chosen.includes('browser') && process.env.KEEP_BUILD !== '1')
  chosen.push('browser');

rmSync(resultsFolder, { recursive: true, force: true });
mkdirSync(resultsFolder, { recursive: true });

const total = { passed: 0, failed: 0 };
const failures: string[] = [];

const runStep = async (name: string) => {
  const start = Date.now();
  const { passed, failed, output } = await steps[name]!(journeyPattern);
  total.passed += passed;
  total.failed += failed;
  const seconds = ((Date.now() - start) / 1000).toFixed(0);
  console.log(`${failed > 0 ? 'FAILED' : 'passed'}  ${name} (${seconds} s)`);
  if (failed === 0) return;
  failures.push(name);
  console.log(output.replace(/^/gm, '  '));
};

for (const stage of stages)
  await Promise.all(stage.filter((name) => chosen.length === 0 || chosen.includes(name)).map(runStep));

if (failures.length > 0) console.log(`Failed: ${failures.join(', ')}`);
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed > 0 ? 1 : 0;
