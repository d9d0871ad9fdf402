export interface ConnectionState {
  isConnected: boolean;
  /** Can be false on a connected phone; `null` if unknown. */
  isInternetReachable: boolean | null;
}

export interface Connectivity {
  current(): Promise<ConnectionState>;
  /** Calls `listener` with the current state and then with each change, until the returned function is called. */
  listen(listener: (state: ConnectionState) => void): () => void;
}
