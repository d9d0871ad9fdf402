import { keyValueStore } from '@/platform/keyValueStore';

export type StoredRecord = Record<string, unknown>;

const placeOf = (key: string) => `store:${key}`;

const parseLine = (line: string): StoredRecord[] => {
  try {
    return [JSON.parse(line) as StoredRecord];
  } catch {
    return [];
  }
};

/** None when there is no record or nothing of it can be read. */
export const readRecord = async (key: string): Promise<StoredRecord | undefined> => {
  const text = await keyValueStore.read(placeOf(key)).catch(() => null);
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
