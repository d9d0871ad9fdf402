/** "inactive" is brief, for example while a call comes in or the guest switches between apps. */
export type PhoneAppState = 'active' | 'inactive' | 'background';

export interface AppState {
  current(): PhoneAppState;
  /** Calls `listener` with each new state, until the returned function is called. */
  listen(listener: (state: PhoneAppState) => void): () => void;
}
