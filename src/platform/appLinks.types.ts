export interface AppLinks {
  /** The link that opened the app. A restart of the running app has none, so that no link acts twice. */
  launchUrl(): string | null;
  /** Hears each link that opens the running app, until the returned function is called. */
  listen(listener: (url: string) => void): () => void;
  canOpen(url: string): Promise<boolean>;
  /** Hands an address to the app that is in charge of it: browser, telephone, maps, payment. */
  open(url: string): Promise<void>;
  /** Opens this app's page of the system settings. */
  openSettings(): Promise<void>;
}
