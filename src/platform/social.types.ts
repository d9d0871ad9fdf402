export type SocialParams = Record<string, string | number>;

interface SocialUser {
  phone: string;
  country: string;
  firstName: string;
  lastName: string;
}

/** The social network's library for app events. Nothing is sent without the guest's consent. */
export interface Social {
  /**
   * The library's own setting, which iOS stores. Always true on Android. Reading it sends nothing, so it needs no
   * consent. May reject.
   */
  isTrackingEnabled(): Promise<boolean>;
  /** Starts the library and all its tracking. Does nothing without consent. */
  enable(): void;
  logEvent(name: string, params?: SocialParams, valueToSum?: number): void;
  /** Replaces the previous user. Pass empty strings after a logout. */
  setUser(user: SocialUser): void;
  /** The link that led the guest to the app store to install the app. */
  fetchDeferredLink(): Promise<string | null>;
}
