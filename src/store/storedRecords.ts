import { retry } from 'es-toolkit/function/retry';
import { parseJson } from '@/constants/parseJson';
import { keyValueStore } from '@/platform/keyValueStore';

export type StoredRecord = Record<string, unknown>;

const storageKeyOf = (key: string) => `store:${key}`;

/** Returns an empty list if the line is damaged. */
const parseLine = (line: string): StoredRecord[] => {
  try {
    return [parseJson(line) as StoredRecord];
  } catch {
    return [];
  }
};

/** Phones may briefly refuse to read if they are short of memory or were just unlocked. Waits 50, 200 and 800 ms. */
export const readWithRetries = <Text>(read: () => Promise<Text>) =>
  retry(read, { retries: 3, delay: (attempt) => 50 * 4 ** attempt });

/** Resolves to `undefined` if the record is missing or completely damaged. Rejects if the storage can't be read. */
export const readRecord = async (key: string): Promise<StoredRecord | undefined> => {
  const text = await readWithRetries(() => keyValueStore.read(storageKeyOf(key)));
  const lines = (text ?? '').split('\n').flatMap(parseLine);
  return lines.length > 0 ? Object.assign({}, ...lines) : undefined;
};

/** Writes each field on its own line, so that a damaged line doesn't affect the others. */
export const writeRecord = (key: string, fields: StoredRecord) =>
  keyValueStore.write(
    storageKeyOf(key),
    Object.entries(fields)
      .map(([name, value]) => JSON.stringify({ [name]: value }))
      .join('\n'),
  );
