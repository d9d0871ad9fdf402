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

const unreadable = (): ReadResult => ({ isIncomplete: true });

interface StoredSlice {
  keys: readonly string[];
  /** Rejects if the storage can't be read. */
  read: () => Promise<ReadResult>;
  write: (fields: StoredRecord) => Promise<void>;
  fields: () => StoredRecord;
}

const pick = (source: StoredRecord, keys: readonly string[]) =>
  Object.fromEntries(keys.map((key) => [key, source[key]]));

/**
 * Doesn't store the server and restaurant of the build, because an app update may change them. If developer mode has
 * changed either, stores both.
 */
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
 * Writes the record whenever one of its fields changes. Several changes in a row share a write, and there is only one
 * write at a time. If a write fails (because the disk is full, for example), it is repeated after the next action.
 */
const writeOnChange = (store: PersistedStore, { keys, fields, write }: StoredSlice, lastWritten: StoredRecord) => {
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

/**
 * Records that could not be read aren't overwritten, because the next launch may be able to read them. Only the user's
 * record is, after a new login. For all other slices, this never resolves.
 */
const waitForLogin = (store: PersistedStore, { fields }: StoredSlice) =>
  new Promise<void>((resolve) => {
    store.subscribe(() => {
      if (fields().authToken) resolve();
    });
  });

/** Restores the stored state, then stores each change. */
export const persist = (store: PersistedStore, storedKeys: StoredKeys): Persistor => {
  const apply = (key: string, payload: StoredRecord | undefined) =>
    store.dispatch({ type: 'persist/REHYDRATE', key, payload });

  const startRoot = async () => {
    const initialState = store.getState();
    const { record, isIncomplete } = await readRecord('root').then(
      (stored): ReadResult => ({ record: stored }),
      unreadable,
    );
    apply('root', migrate(record, initialState));
    if (!isIncomplete) void writeRecord('root', rootRecord).catch(() => undefined);
  };

  const startSlice = async (slice: StoredSlice, name: string, rootApplied: Promise<void>) => {
    const initial = pick(slice.fields(), slice.keys);
    const { record, isIncomplete } = await slice.read().catch(unreadable);
    // A migration resets all slices, so apply it before their own records.
    await rootApplied;
    const validKeys = slice.keys.filter((key) => record && key in record && isSameKind(record[key], initial[key]));
    const stored = record && pick(record, validKeys);
    apply(name, stored);
    if (isIncomplete) void waitForLogin(store, slice).then(() => writeOnChange(store, slice, {}));
    else writeOnChange(store, slice, { ...initial, ...stored });
  };

  const root = startRoot();
  const slices = Object.entries(storedKeys).map(([name, keys]) => {
    const isUser = name === 'userState';
    const slice: StoredSlice = {
      keys,
      read: isUser ? readUserRecord : async () => ({ record: await readRecord(name) }),
      write: isUser ? writeUserRecord : (fields) => writeRecord(name, withoutBuildSettings(fields)),
      fields: () => store.getState()[name as keyof RootState] as object as StoredRecord,
    };
    return startSlice(slice, name, root);
  });
  const ready = Promise.all([root, ...slices]).then(() => undefined);
  return { whenReady: () => ready };
};
