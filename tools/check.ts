// Checks the types, lint, format and unit tests of the given folders, for use during development:
//   npm run check -- src/features/cart
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { commandLine } from './commandLine.ts';

const options = process.argv.slice(2);
const folders = options.length > 0 ? options : ['src'];
const unknown = folders.find((folder) => !existsSync(folder));
if (unknown) {
  console.error(`There is no folder "${unknown}".`);
  process.exit(1);
}

interface Outcome {
  isFine: boolean;
  output: string;
}

const run = (command: string, args: string[]): Outcome => {
  const { status, stdout, stderr } = spawnSync(...commandLine(command, args), { encoding: 'utf8', maxBuffer: 2 ** 28 });
  return { isFine: status === 0, output: `${stdout}${stderr}`.trim() };
};

/** `tsc` always checks the whole project, so this leaves out the errors in other folders. */
const checkTypes = (): Outcome => {
  const errors = run('tsc', ['--pretty', 'false'])
    .output.split(/\n(?=\S)/)
    .filter((error) => [...folders, 'error'].some((start) => error.startsWith(start)));
  return { isFine: errors.length === 0, output: errors.join('\n') };
};

const report = (title: string, { isFine, output }: Outcome) => {
  console.log(isFine ? `passed ${title}` : `FAILED ${title}\n${output}\n`);
  return isFine;
};

const results = [
  report('types', checkTypes()),
  report('lint', run('eslint', ['--no-warn-ignored', '--max-warnings', '0', ...folders])),
  report('format', run('prettier', ['--check', '--log-level', 'warn', '--ignore-unknown', ...folders])),
  report('unit tests', run('jest', ['--passWithNoTests', '--silent', ...folders])),
];
process.exitCode = results.every(Boolean) ? 0 : 1;
