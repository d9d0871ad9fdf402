/** "inactive" lasts a moment: a call comes in, or the guest looks at the open apps. */
export type PhoneAppState = 'active' | 'inactive' | 'background';

export interface AppState {
  current(): PhoneAppState;
  /** Hears each new state until the returned function is called. */
  listen(listener: (state: PhoneAppState) => void): () => void;
}
