import { secureStore } from '@/platform/secureStore';
import { loggedOut } from './slices/userState';
import { readRecord, writeRecord, type StoredRecord } from './storedRecords';

const RECORD = 'userState';
const TOKEN = 'authToken';

const keepToken = async (token: unknown) => {
  try {
    await (typeof token === 'string' ? secureStore.write(TOKEN, token) : secureStore.remove(TOKEN));
    return typeof token === 'string';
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
export const readUserRecord = async (): Promise<StoredRecord | undefined> => {
  const record = await readRecord(RECORD);
  if (!record) {
    await keepToken(null);
    return undefined;
  }
  if (typeof record.authToken === 'string') {
    // Earlier versions kept the token itself in the record.
    await writeUserRecord(record).catch(() => undefined);
    return record;
  }
  const token = record.authToken === false ? null : await secureStore.read(TOKEN).catch(() => null);
  return token ? { ...record, authToken: token } : { ...record, ...loggedOut };
};
