// Checks the types, lint, format and unit tests of one folder, for use while writing:
//   npm run check -- src/features/cart
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { commandLine } from './commandLine.ts';

const folder = (process.argv[2] ?? 'src').replace(/\/$/, '');
if (!existsSync(folder)) {
  console.error(`There is no folder "${folder}".`);
  process.exit(1);
}

/** `tsc` always checks the whole project, so this leaves out the errors in other folders. */
const errorsInFolder = (output: string) =>
  output
    .split(/\n(?=\S)/)
    .filter((entry) => entry.startsWith(folder) || entry.startsWith('error'))
    .join('\n');

const run = (title: string, command: string, args: string[], errorsOf?: (output: string) => string) => {
  const { status, stdout, stderr } = spawnSync(...commandLine(command, args), { encoding: 'utf8', maxBuffer: 1 << 28 });
  const output = (errorsOf ?? String)(`${stdout}${stderr}`).trim();
  const isFine = errorsOf ? output === '' : status === 0;
  console.log(`${isFine ? 'passed' : 'FAILED'} ${title}${isFine ? '' : `\n${output}\n`}`);
  return isFine;
};

const results = [
  run('types', 'tsc', ['--pretty', 'false'], errorsInFolder),
  run('lint', 'eslint', ['--no-warn-ignored', '--max-warnings', '0', folder]),
  run('format', 'prettier', ['--check', '--log-level', 'warn', '--ignore-unknown', folder]),
  run('unit tests', 'jest', ['--passWithNoTests', '--silent', folder]),
];
process.exitCode = results.every(Boolean) ? 0 : 1;
