// Fails if the app uses a label that the stand-in doesn't have, or if the stand-in has a label twice.
import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { areaLabels } from '../stand-in/restaurant/labels/labels.ts';

const source = join(import.meta.dirname, '../src');
/** Matches the beginning of `label('key', 'Default text')` and `useLabel()('key', 'Default text')`. */
const labelCall = /\b(?:label|useLabel\(\))\(\s*(?<quote>['"`])(?<key>[^'"`$]+)\k<quote>/g;

const fileOfLabel = new Map<string, string>();
for (const file of globSync('**/*.{ts,tsx}', { cwd: source, exclude: ['**/*.test.*'] })) {
  const text = readFileSync(join(source, file), 'utf8');
  for (const { groups } of text.matchAll(labelCall)) fileOfLabel.set(groups!.key!, file);
}

const keys = Object.values(areaLabels).flatMap((area) => Object.keys(area));
const missing = [...fileOfLabel]
  .filter(([key]) => !keys.includes(key))
  .map(([key, file]) => `missing: ${key} (src/${file})`);
const repeated = keys.filter((key, index) => keys.indexOf(key) !== index).map((key) => `defined twice: ${key}`);
const problems = [...missing, ...repeated];
if (problems.length > 0) {
  console.error(`stand-in/restaurant/labels\n${problems.join('\n')}`);
  process.exitCode = 1;
}
