export interface AppAction<Payload = unknown> {
  type: string;
  payload?: Payload;
  /** Only the read-back of stored state carries it: the storage key whose record was read. */
  key?: string;
}

/** What each action changes: the fields that it returns replace those of the slice. */
export type Changes<State, Payloads> = {
  [Type in keyof Payloads]: (state: State, payload: Payloads[Type]) => Partial<State>;
};

/** Takes the record read back under `key` (none when nothing was stored). Returns `state` itself when it does not concern the slice. */
type ReadBack<State> = (state: State, key: string, stored: Record<string, unknown> | undefined) => State;

/**
 * Builds a slice's reducer from its table of changes. An action that is not in the table returns the
 * very same record: screens compare by identity and would all draw again otherwise.
 */
export const reducerOf =
  <State extends object, Payloads>(
    initialState: State,
    changes: Changes<State, Payloads>,
    readBack?: ReadBack<State>,
  ) =>
  (state: State = initialState, action: AppAction): State => {
    if (action.type === 'persist/REHYDRATE') {
      const stored = action.payload as Record<string, unknown> | undefined;
      return readBack ? readBack(state, action.key ?? '', stored) : state;
    }
    if (!Object.hasOwn(changes, action.type)) return state;
    const change = changes[action.type as keyof Payloads];
    return { ...state, ...change(state, action.payload as Payloads[keyof Payloads]) };
  };
