// Lists the texts that the app asks for and the stand-in's restaurant lacks: label('key', 'Default text').
import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { en } from '../stand-in/restaurant/labels/en.ts';
import { gu } from '../stand-in/restaurant/labels/gu.ts';
import { hi } from '../stand-in/restaurant/labels/hi.ts';

const source = join(import.meta.dirname, '../src');
const call = /\blabel\(\s*(['"`])([^'"`$]+)\1/g;

const users = new Map<string, string>();
for (const file of globSync('**/*.{ts,tsx}', { cwd: source, exclude: ['**/*.test.*'] }))
  for (const [, , key = ''] of readFileSync(join(source, file), 'utf8').matchAll(call)) users.set(key, file);

const missing = Object.entries({ en, hi, gu }).flatMap(([language, labels]) =>
  [...users].filter(([key]) => !Object.hasOwn(labels, key)).map(([key, file]) => `${language}: ${key} (src/${file})`),
);
if (missing.length > 0) {
  console.error(`stand-in/restaurant/labels lacks\n${missing.join('\n')}`);
  process.exitCode = 1;
}
