export interface StoreDetails {
  /** The newest version in the app store. */
  version: string;
}

/** This app's page in the phone's app store. */
export interface StoreListing {
  /** `country` is an ISO code. Rejects if the app store doesn't respond in time or has no version for this country. */
  lookUp(country: string): Promise<StoreDetails>;
  readonly url: string;
}
