export type SocialParams = Record<string, string | number>;

interface SocialUser {
  phone: string;
  country: string;
  firstName: string;
  lastName: string;
}

/** The social network's library for app events. Without consent nothing is sent. */
export interface Social {
  /** The library's own setting, which iOS keeps. Asking sends nothing, and may fail. */
  isTrackingEnabled(): Promise<boolean>;
  /** Starts the library with all it may collect; needs consent first. */
  enable(): void;
  logEvent(name: string, params?: SocialParams, valueToSum?: number): void;
  /** Replaces the one before. Of a guest who has left all texts are empty. */
  setUser(user: SocialUser): void;
  /** The link that brought the guest to the store before the app was there. */
  fetchDeferredLink(): Promise<string | null>;
}
