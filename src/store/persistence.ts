import { API_BASE_URL, RESTAURANT_ID } from '@/constants/buildSettings';
import { migrate, rootRecord } from './migration';
import type { AppAction } from './slices/reducerOf';
import type { RootState } from './state';
import { readRecord, writeRecord, type StoredRecord } from './storedRecords';
import { readUserRecord, writeUserRecord } from './userRecord';

interface PersistedStore {
  getState(): RootState;
  dispatch(action: AppAction): unknown;
  subscribe(listener: () => void): unknown;
}

/** The fields of each slice that outlive the process. */
type StoredKeys = { [Slice in keyof RootState]?: readonly (keyof RootState[Slice] & string)[] };

interface Persistor {
  /** Resolves when all records have been read and applied, however that went. */
  whenReady(): Promise<void>;
}

export interface ReadSlice {
  /** Missing where nothing is stored. */
  record?: StoredRecord;
  /** The storage holds more, but does not give it. */
  isIncomplete?: boolean;
}

const unread = (): ReadSlice => ({ isIncomplete: true });

interface StoredSlice {
  keys: readonly string[];
  /** Fails when the storage does. */
  read: () => Promise<ReadSlice>;
  write: (fields: StoredRecord) => Promise<void>;
  fields: () => StoredRecord;
}

const pick = (source: StoredRecord, keys: readonly string[]) =>
  Object.fromEntries(keys.map((key) => [key, source[key]]));

/**
 * The build's server and restaurant are not stored: an update may bring others. Those that developer mode has set are, as
 * the pair that they are.
 */
const withoutBuild = (record: StoredRecord) => {
  const { baseUrl, restaurantId, ...fields } = record;
  return baseUrl === API_BASE_URL && restaurantId === RESTAURANT_ID ? fields : record;
};

/** A list or record that came back as something else, or a text as null, would harm every start from now on. */
const isSameKind = (value: unknown, initial: unknown) => {
  if (initial === null || initial === undefined) return true;
  if (value === null) return false;
  return typeof initial !== 'object' || (typeof value === 'object' && Array.isArray(value) === Array.isArray(initial));
};

/**
 * Writes the record after each change of its fields. Changes that follow one another share a write, and no write
 * overtakes another. After one that fails (a full disk) the next change writes all.
 */
const keepWritten = (store: PersistedStore, { keys, fields, write }: StoredSlice, lastWritten: StoredRecord) => {
  let written = lastWritten;
  let isWriting = false;

  const update = async () => {
    if (isWriting || keys.every((key) => fields()[key] === written[key])) return;
    isWriting = true;
    await Promise.resolve();
    const current = pick(fields(), keys);
    try {
      await write(current);
      written = current;
    } catch {
      return;
    } finally {
      isWriting = false;
    }
    await update();
  };

  store.subscribe(() => void update());
  void update();
};

/** What could not be read is not written over in this run: the next one may find it. Only a new login goes before it. */
const waitForLogin = (store: PersistedStore, { fields }: StoredSlice) =>
  new Promise<void>((resolve) => {
    store.subscribe(() => {
      if (fields().authToken) resolve();
    });
  });

/** Reads the stored state back into the store, and keeps it stored from then on. */
export const persist = (store: PersistedStore, storedKeys: StoredKeys): Persistor => {
  const apply = (key: string, payload: StoredRecord | undefined) =>
    store.dispatch({ type: 'persist/REHYDRATE', key, payload });

  const startRoot = async () => {
    const initialState = store.getState();
    const { record, isIncomplete } = await readRecord('root').then((stored): ReadSlice => ({ record: stored }), unread);
    apply('root', migrate(record, initialState));
    if (!isIncomplete) void writeRecord('root', rootRecord).catch(() => undefined);
  };

  const startSlice = async (slice: StoredSlice, name: string, rootApplied: Promise<void>) => {
    const initial = pick(slice.fields(), slice.keys);
    const { record, isIncomplete } = await slice.read().catch(unread);
    // A migration resets every slice; their own records are newer and go on top.
    await rootApplied;
    const soundKeys = slice.keys.filter((key) => record && key in record && isSameKind(record[key], initial[key]));
    const stored = record && pick(record, soundKeys);
    apply(name, stored);
    if (isIncomplete) void waitForLogin(store, slice).then(() => keepWritten(store, slice, {}));
    else keepWritten(store, slice, { ...initial, ...stored });
  };

  const root = startRoot();
  const slices = Object.entries(storedKeys).map(([name, keys]) => {
    const isUser = name === 'userState';
    const slice: StoredSlice = {
      keys,
      read: isUser ? readUserRecord : async () => ({ record: await readRecord(name) }),
      write: isUser ? writeUserRecord : (fields) => writeRecord(name, withoutBuild(fields)),
      fields: () => store.getState()[name as keyof RootState] as object as StoredRecord,
    };
    return startSlice(slice, name, root);
  });
  const ready = Promise.all([root, ...slices]).then(() => undefined);
  return { whenReady: () => ready };
};
