// Lists the texts that the app asks for and the stand-in's restaurant lacks: label('key', 'Default text').
import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { areaLabels } from '../stand-in/restaurant/labels/labels.ts';

const source = join(import.meta.dirname, '../src');
const call = /\blabel\(\s*(['"`])([^'"`$]+)\1/g;

const users = new Map<string, string>();
for (const file of globSync('**/*.{ts,tsx}', { cwd: source, exclude: ['**/*.test.*'] }))
  for (const [, , key = ''] of readFileSync(join(source, file), 'utf8').matchAll(call)) users.set(key, file);

const keys = Object.values(areaLabels).flatMap((area) => Object.keys(area));
const known = new Set(keys);
const missing = [...users].filter(([key]) => !known.has(key)).map(([key, file]) => `lacks ${key} (src/${file})`);
const repeated = keys.filter((key, place) => keys.indexOf(key) !== place).map((key) => `has ${key} in two files`);
const problems = [...missing, ...repeated];
if (problems.length > 0) {
  console.error(`stand-in/restaurant/labels\n${problems.join('\n')}`);
  process.exitCode = 1;
}
