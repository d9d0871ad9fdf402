import { API_BASE_URL, RESTAURANT_ID } from '@/constants/buildSettings';
import { migrate, rootRecord } from './migration';
import type { AppAction } from './slices/reducerOf';
import type { RootState } from './state';
import { readRecord, type StoredRecord, writeRecord } from './storedRecords';
import { readUserRecord, writeUserRecord } from './userRecord';

interface PersistedStore {
  getState(): RootState;
  dispatch(action: AppAction): unknown;
  subscribe(listener: () => void): unknown;
}

/** The fields of each slice that are stored on the phone. */
type StoredKeys = { [Slice in keyof RootState]?: readonly (keyof RootState[Slice] & string)[] };

interface Persistor {
  /** Resolves once the stored state has been applied, even if some of it could not be read. */
  whenReady(): Promise<void>;
}

export interface ReadResult {
  /** `undefined` if nothing is stored. */
  record?: StoredRecord;
  /** True if the storage may contain more than could be read. */
  isIncomplete?: boolean;
}

const readPlainRecord = async (name: string): Promise<ReadResult> => ({ record: await readRecord(name) });
const unreadable = (): ReadResult => ({ isIncomplete: true });

interface StoredSlice {
  name: string;
  keys: readonly string[];
  /** Rejects if the storage can't be read. */
  read: () => Promise<ReadResult>;
  write: (fields: StoredRecord) => Promise<void>;
  getState: () => StoredRecord;
}

const pick = (source: StoredRecord, keys: readonly string[]) =>
  Object.fromEntries(keys.map((key) => [key, source[key]]));

/** Leaves out the server and the restaurant if both are the build's own, because an app update may change them. */
const withoutBuildSettings = (record: StoredRecord) => {
  const { baseUrl, restaurantId, ...fields } = record;
  return baseUrl === API_BASE_URL && restaurantId === RESTAURANT_ID ? fields : record;
};

/**
 * Returns false for stored values that could break every launch: an unexpected `null`, or a value that isn't a list or
 * a record although the field needs one.
 */
const isSameKind = (value: unknown, initial: unknown) => {
  if (initial === null || initial === undefined) return true;
  if (value === null) return false;
  return typeof initial !== 'object' || (typeof value === 'object' && Array.isArray(value) === Array.isArray(initial));
};

/**
 * Writes the record if it differs from `lastWritten`, and later whenever one of its fields changes. Several changes in
 * a row share a write, and there is only one write at a time. If a write fails (because the disk is full, for example),
 * it is repeated after the next action.
 */
const writeOnChange = (store: PersistedStore, { keys, getState, write }: StoredSlice, lastWritten: StoredRecord) => {
  let isWriting = false;
  const hasChanged = () => keys.some((key) => getState()[key] !== lastWritten[key]);

  const writeChanges = async () => {
    if (isWriting) return;
    isWriting = true;
    try {
      // The state may change again during a write.
      while (hasChanged()) {
        // Other actions may follow immediately, so wait until they have been handled.
        await Promise.resolve();
        const fields = pick(getState(), keys);
        await write(fields);
        lastWritten = fields;
      }
    } catch {
      // The next action tries again.
    }
    isWriting = false;
  };

  store.subscribe(() => void writeChanges());
  void writeChanges();
};

const waitForLogin = (store: PersistedStore) =>
  new Promise<void>((resolve) => {
    store.subscribe(() => {
      if (store.getState().userState.authToken) resolve();
    });
  });

const restore = (store: PersistedStore, key: string, payload: StoredRecord | undefined) =>
  store.dispatch({ type: 'persist/REHYDRATE', key, payload });

/** Restores the root record, which contains the version of all stored records. Migrates the state if they are old. */
const startRoot = async (store: PersistedStore) => {
  const initialState = store.getState();
  const { record, isIncomplete } = await readPlainRecord('root').catch(unreadable);
  restore(store, 'root', migrate(record, initialState));
  if (!isIncomplete) void writeRecord('root', rootRecord).catch(() => undefined);
};

/** Restores a slice, then stores its changes. */
const startSlice = async (store: PersistedStore, slice: StoredSlice, rootRestored: Promise<void>) => {
  const initial = pick(slice.getState(), slice.keys);
  const { record, isIncomplete } = await slice.read().catch(unreadable);
  // A migration resets all slices, so their own records have to come after it.
  await rootRestored;
  const validKeys = slice.keys.filter((key) => record && key in record && isSameKind(record[key], initial[key]));
  const stored = record && pick(record, validKeys);
  restore(store, slice.name, stored);

  // Don't overwrite a record that could not be read, because the next launch may succeed. Only the user's record is
  // replaced, and only after a new login.
  if (!isIncomplete) {
    writeOnChange(store, slice, { ...initial, ...stored });
  } else if (slice.name === 'userState') {
    void waitForLogin(store).then(() => writeOnChange(store, slice, {}));
  }
};

/** Restores the stored state, then stores each change. */
export const persist = (store: PersistedStore, storedKeys: StoredKeys): Persistor => {
  const rootRestored = startRoot(store);
  const slicesStarted = Object.entries(storedKeys).map(([name, keys]) => {
    const isUser = name === 'userState';
    const slice: StoredSlice = {
      name,
      keys,
      read: isUser ? readUserRecord : () => readPlainRecord(name),
      write: isUser ? writeUserRecord : (fields) => writeRecord(name, withoutBuildSettings(fields)),
      getState: () => store.getState()[name as keyof RootState] as object as StoredRecord,
    };
    return startSlice(store, slice, rootRestored);
  });
  const ready = Promise.all([rootRestored, ...slicesStarted]).then(() => undefined);
  return { whenReady: () => ready };
};
