import { secureStore } from '@/platform/secureStore';
import { loggedOut } from './slices/userState';
import type { ReadResult } from './persistence';
import { readRecord, readWithRetries, type StoredRecord, writeRecord } from './storedRecords';

const RECORD = 'userState';
const TOKEN = 'authToken';

/** The token in the phone's secure storage, or `undefined` if unknown. */
let storedToken: string | null | undefined;

/** Resolves to true if the token is stored. Writes it only if it has changed, because writing is slow and may fail. */
const storeToken = async (token: unknown) => {
  const wanted = typeof token === 'string' ? token : null;
  if (wanted === storedToken) return wanted !== null;
  storedToken = undefined;
  try {
    await (wanted === null ? secureStore.remove(TOKEN) : secureStore.write(TOKEN, wanted));
    storedToken = wanted;
    return wanted !== null;
  } catch {
    return false;
  }
};

/** Stores the login token in the phone's secure storage. The record itself only says whether there is one. */
export const writeUserRecord = async (fields: StoredRecord) =>
  writeRecord(RECORD, { ...fields, authToken: await storeToken(fields.authToken) });

/**
 * Reads the record and adds the token from secure storage. On some phones, that storage survives an uninstall, so a
 * token without a record is from an earlier installation. The token isn't part of backups, so a restored record may
 * lack it.
 */
export const readUserRecord = async (): Promise<ReadResult> => {
  const record = await readRecord(RECORD);
  if (!record) {
    await storeToken(null);
    return {};
  }
  if (typeof record.authToken === 'string') {
    // Earlier versions stored the token in the record itself.
    await writeUserRecord(record).catch(() => undefined);
    return { record };
  }
  try {
    const token = record.authToken === false ? null : await readWithRetries(() => secureStore.read(TOKEN));
    if (!token) return { record: { ...record, ...loggedOut } };
    storedToken = token;
    return { record: { ...record, authToken: token } };
  } catch {
    return { record: { ...record, ...loggedOut }, isIncomplete: true };
  }
};
