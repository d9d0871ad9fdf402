import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Packages whose command has another name. */
const packages: Record<string, string> = {
  tsc: 'typescript',
  depcruise: 'dependency-cruiser',
  playwright: '@playwright/test',
};

/**
 * What starts a command of the packages, for `spawn`. On Windows npm installs scripts for them, which only a shell would
 * run, and a shell garbles arguments with spaces.
 */
export const commandLine = (name: string, args: string[]): [command: string, args: string[]] => {
  if (name === 'node') return [process.execPath, args];
  const folder = join(import.meta.dirname, '../node_modules', packages[name] ?? name);
  const { bin } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8')) as {
    bin: string | { [name: string]: string };
  };
  return [process.execPath, [join(folder, typeof bin === 'string' ? bin : bin[name]!), ...args]];
};
