export type EventParams = Record<string, unknown>;

/** Usage statistics. Nothing is sent without the guest's consent. */
export interface Analytics {
  /** Starts collecting data. Does nothing without consent. */
  enable(): Promise<void>;
  /** Call this at every launch without consent, because the phone remembers an earlier `enable`. */
  disable(): Promise<void>;
  logEvent(name: string, params?: EventParams): Promise<void>;
  logScreenView(screenName: string): Promise<void>;
}
