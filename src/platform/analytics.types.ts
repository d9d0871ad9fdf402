export type EventParams = Record<string, unknown>;

/** The provider of usage statistics. Without consent nothing is sent. */
export interface Analytics {
  /** Switches the collection on; needs consent first. */
  enable(): Promise<void>;
  /** The phone remembers from start to start that the collection is on. */
  disable(): Promise<void>;
  logEvent(name: string, params?: EventParams): Promise<void>;
  logScreenView(screenName: string): Promise<void>;
}
