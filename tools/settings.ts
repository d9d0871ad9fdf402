import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseEnv } from 'node:util';
import { buildSettingNames } from '../src/constants/buildSettingNames.ts';

const root = join(import.meta.dirname, '..');

/** Turns `\$` into `$`. The backslash is only there for Expo, which also reads `.env` and would expand a variable. */
const readEnvFile = (file: string) =>
  existsSync(join(root, file)) ? parseEnv(readFileSync(join(root, file), 'utf8').replaceAll('\\$', '$')) : {};

/** Reads each setting from the environment or, if it isn't there, from `.env` or `.env.example`. */
const readSettings = (names: readonly string[]): Record<string, string> => {
  const examples = readEnvFile('.env.example');
  const own = readEnvFile('.env');
  return Object.fromEntries(names.map((name) => [name, process.env[name] ?? own[name] ?? examples[name] ?? '']));
};

/** The settings that are built into the app. Leaves out those for uploading source maps, which include a secret. */
export const buildSettings = () => readSettings(buildSettingNames);

/** Where release builds upload their source maps. The token isn't returned, because the upload reads it by itself. */
export const sourceMapAccount = () => {
  const { SENTRY_ORG, SENTRY_PROJECT, SENTRY_AUTH_TOKEN } = readSettings([
    'SENTRY_ORG',
    'SENTRY_PROJECT',
    'SENTRY_AUTH_TOKEN',
  ]);
  return { organization: SENTRY_ORG, project: SENTRY_PROJECT, disableAutoUpload: !SENTRY_AUTH_TOKEN };
};

/** The names of all settings that still have the value from `.env.example`. */
export const demoSettingNames = () => {
  const examples = readEnvFile('.env.example');
  return Object.entries(buildSettings()).flatMap(([name, value]) => (value && value === examples[name] ? [name] : []));
};
