export interface AppAction<Payload = unknown> {
  type: string;
  payload?: Payload;
  /** The storage key of the restored record. Only used by `persist/REHYDRATE`. */
  key?: string;
}

/** For each action type, a function that returns the fields to change. */
export type Changes<State, Payloads> = {
  [Type in keyof Payloads]: (state: State, payload: Payloads[Type]) => Partial<State>;
};

/**
 * Returns the state with the record that was stored under `key`. `stored` is `undefined` if there was none. Called with
 * the records of all slices, so check `key` first.
 */
type Restore<State> = (state: State, key: string, stored: Record<string, unknown> | undefined) => State;

/**
 * Builds the reducer of a slice. For actions that aren't in `changes`, the reducer returns the same state object,
 * because a new one would re-render every screen that reads the slice.
 */
export const reducerOf =
  <State extends object, Payloads>(initialState: State, changes: Changes<State, Payloads>, restore?: Restore<State>) =>
  (state: State = initialState, action: AppAction): State => {
    if (action.type === 'persist/REHYDRATE') {
      const stored = action.payload as Record<string, unknown> | undefined;
      return restore ? restore(state, action.key ?? '', stored) : state;
    }
    if (!Object.hasOwn(changes, action.type)) return state;
    const change = changes[action.type as keyof Payloads];
    return { ...state, ...change(state, action.payload as Payloads[keyof Payloads]) };
  };
