import { secureStore } from '@/platform/secureStore';
import { loggedOut } from './slices/userState';
import type { ReadSlice } from './persistence';
import { readPatiently, readRecord, writeRecord, type StoredRecord } from './storedRecords';

const RECORD = 'userState';
const TOKEN = 'authToken';

/** What the safe holds; undefined while that is not known. */
let keptToken: string | null | undefined;

/** Tells whether the token is safe. It is written only when it changes: each write is slow, and may fail. */
const keepToken = async (token: unknown) => {
  const wanted = typeof token === 'string' ? token : null;
  if (wanted === keptToken) return wanted !== null;
  keptToken = undefined;
  try {
    await (wanted === null ? secureStore.remove(TOKEN) : secureStore.write(TOKEN, wanted));
    keptToken = wanted;
    return wanted !== null;
  } catch {
    return false;
  }
};

/** The login token lies in the phone's safe; the record only says whether there is one. */
export const writeUserRecord = async (fields: StoredRecord) =>
  writeRecord(RECORD, { ...fields, authToken: await keepToken(fields.authToken) });

/**
 * Reads the record with the token in its place. The safe of some phones outlives the app, so a token without a
 * record belongs to an earlier installation; and it is never part of a backup, so a record may come without its token.
 */
export const readUserRecord = async (): Promise<ReadSlice> => {
  const record = await readRecord(RECORD);
  if (!record) {
    await keepToken(null);
    return {};
  }
  if (typeof record.authToken === 'string') {
    // Earlier versions kept the token itself in the record.
    await writeUserRecord(record).catch(() => undefined);
    return { record };
  }
  try {
    const token = record.authToken === false ? null : await readPatiently(() => secureStore.read(TOKEN));
    if (!token) return { record: { ...record, ...loggedOut } };
    keptToken = token;
    return { record: { ...record, authToken: token } };
  } catch {
    return { record: { ...record, ...loggedOut }, isIncomplete: true };
  }
};
