import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** For commands that aren't named after their package. */
const packageNames: Record<string, string> = {
  tsc: 'typescript',
  depcruise: 'dependency-cruiser',
  playwright: '@playwright/test',
};

/**
 * Returns the arguments with which `spawn` runs a package's command. Avoids the scripts in `node_modules/.bin`, because
 * on Windows they need a shell, which breaks arguments with spaces.
 */
export const commandLine = (name: string, args: string[]): [command: string, args: string[]] => {
  if (name === 'node') return [process.execPath, args];
  const folder = join(import.meta.dirname, '../node_modules', packageNames[name] ?? name);
  const { bin } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8')) as {
    bin: string | { [name: string]: string };
  };
  return [process.execPath, [join(folder, typeof bin === 'string' ? bin : bin[name]!), ...args]];
};
