import { secureStore } from '@/platform/secureStore';
import { loggedOut } from './slices/userState';
import type { ReadResult } from './persistence';
import { readRecord, readWithRetries, type StoredRecord, writeRecord } from './storedRecords';

const RECORD = 'userState';
const TOKEN = 'authToken';

/** The token in the phone's secure storage: `null` if there is none, `undefined` if that isn't known. */
let storedToken: string | null | undefined;

/** Resolves to true if a token is stored. Only writes it if it has changed, because writing is slow and may fail. */
const storeToken = async (token: string | null) => {
  if (token === storedToken) return token !== null;
  storedToken = undefined;
  try {
    await (token === null ? secureStore.remove(TOKEN) : secureStore.write(TOKEN, token));
    storedToken = token;
    return token !== null;
  } catch {
    return false;
  }
};

/** Stores the login token in the phone's secure storage. The record itself only says whether there is one. */
export const writeUserRecord = async (fields: StoredRecord) => {
  const hasToken = await storeToken(typeof fields.authToken === 'string' ? fields.authToken : null);
  return writeRecord(RECORD, { ...fields, authToken: hasToken });
};

/** Reads the record and adds the token from secure storage. */
export const readUserRecord = async (): Promise<ReadResult> => {
  const record = await readRecord(RECORD);
  if (!record) {
    // On some phones, secure storage survives an uninstall. Its token is then from an earlier installation.
    await storeToken(null);
    return {};
  }
  if (typeof record.authToken === 'string') {
    // Earlier versions stored the token in the record itself.
    await writeUserRecord(record).catch(() => undefined);
    return { record };
  }

  const loggedOutRecord = { ...record, ...loggedOut };
  if (record.authToken === false) return { record: loggedOutRecord };
  try {
    const token = await readWithRetries(() => secureStore.read(TOKEN));
    // The token isn't part of backups, so a restored record may lack it.
    if (!token) return { record: loggedOutRecord };
    storedToken = token;
    return { record: { ...record, authToken: token } };
  } catch {
    return { record: loggedOutRecord, isIncomplete: true };
  }
};
