import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseEnv } from 'node:util';
import { buildSettingNames } from '../src/constants/buildSettingNames.ts';

const root = join(import.meta.dirname, '..');
/** Expo reads `.env` as well, and takes a "$" for the start of a variable's name unless there is a backslash before it. */
const read = (file: string) =>
  existsSync(join(root, file)) ? parseEnv(readFileSync(join(root, file), 'utf8').replaceAll('\\$', '$')) : {};

/** The environment goes before `.env`, and that before `.env.example`, which names every setting. */
const readSettings = (names: readonly string[]): Record<string, string> => {
  const examples = read('.env.example');
  const own = read('.env');
  return Object.fromEntries(names.map((name) => [name, process.env[name] ?? own[name] ?? examples[name] ?? '']));
};

/** The settings of this build. Apps and pages may carry them: no secret of the building machine is among them. */
export const buildSettings = () => readSettings(buildSettingNames);

/** Where release builds upload their source maps. The token itself is read by the program that uploads them. */
export const sourceMapAccount = () => {
  const { SENTRY_ORG, SENTRY_PROJECT, SENTRY_AUTH_TOKEN } = readSettings([
    'SENTRY_ORG',
    'SENTRY_PROJECT',
    'SENTRY_AUTH_TOKEN',
  ]);
  return { organization: SENTRY_ORG, project: SENTRY_PROJECT, disableAutoUpload: !SENTRY_AUTH_TOKEN };
};

/** Those that nobody has set: what is built with them works for the demo restaurant alone. */
export const demoSettings = () => {
  const examples = read('.env.example');
  return Object.entries(buildSettings()).flatMap(([name, value]) => (value && value === examples[name] ? [name] : []));
};
