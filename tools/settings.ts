import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseEnv } from 'node:util';

const root = join(import.meta.dirname, '..');
const read = (file: string) => (existsSync(join(root, file)) ? parseEnv(readFileSync(join(root, file), 'utf8')) : {});

/** Those that nobody has set: what is built with them works for the demo restaurant alone. */
export const demoSettings = () => {
  const examples = read('.env.example');
  return Object.entries(buildSettings()).flatMap(([name, value]) => (value && value === examples[name] ? [name] : []));
};

/** The settings of this build: the environment before `.env`, and that before `.env.example`, which names them all. */
export const buildSettings = (): Record<string, string> => {
  const examples = read('.env.example');
  const own = read('.env');
  return Object.fromEntries(
    Object.keys(examples).map((name) => [name, process.env[name] ?? own[name] ?? examples[name] ?? '']),
  );
};
