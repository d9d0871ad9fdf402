export interface ConnectionState {
  isConnected: boolean;
  /** A connected phone may still not reach the internet. None: not known. */
  isInternetReachable: boolean | null;
}

export interface Connectivity {
  current(): Promise<ConnectionState>;
  /** Tells the present state right away and then each change, until the returned function is called. */
  listen(listener: (state: ConnectionState) => void): () => void;
}
