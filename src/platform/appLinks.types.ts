export interface AppLinks {
  /** The link that opened the app. Null after the app has restarted itself, so that no link is handled twice. */
  launchUrl(): string | null;
  /** Calls `listener` with each link that opens the running app, until the returned function is called. */
  listen(listener: (url: string) => void): () => void;
  canOpen(url: string): Promise<boolean>;
  /** Opens a URL in the app that handles it, such as the browser, the dialler or a payment app. */
  open(url: string): Promise<void>;
  /** Opens this app's page in the system settings. */
  openSettings(): Promise<void>;
}
