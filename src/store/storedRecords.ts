import { retry } from 'es-toolkit/function/retry';
import { parseJson } from '@/constants/parseJson';
import { keyValueStore } from '@/platform/keyValueStore';

export type StoredRecord = Record<string, unknown>;

const placeOf = (key: string) => `store:${key}`;

const parseLine = (line: string): StoredRecord[] => {
  try {
    return [parseJson(line) as StoredRecord];
  } catch {
    return [];
  }
};

/** Phones that are short of memory or have just been unlocked refuse for a moment. */
export const readPatiently = <Text>(read: () => Promise<Text>) =>
  retry(read, { retries: 3, delay: (attempt) => 50 * 4 ** attempt });

/** None when there is no record or nothing of it makes sense. Fails when the storage does. */
export const readRecord = async (key: string): Promise<StoredRecord | undefined> => {
  const text = await readPatiently(() => keyValueStore.read(placeOf(key)));
  const lines = (text ?? '').split('\n').flatMap(parseLine);
  return lines.length > 0 ? Object.assign({}, ...lines) : undefined;
};

/** Each field has a line of its own: a damaged one costs no other. */
export const writeRecord = (key: string, fields: StoredRecord) =>
  keyValueStore.write(
    placeOf(key),
    Object.entries(fields)
      .map(([name, value]) => JSON.stringify({ [name]: value }))
      .join('\n'),
  );
