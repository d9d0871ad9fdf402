export interface StoreDetails {
  /** The newest version in the store. */
  version: string;
}

/** This app's page in the store of the phone's system. */
export interface StoreListing {
  /** `country` is an ISO code. Rejects if the store doesn't respond in time or has no version for this country. */
  lookUp(country: string): Promise<StoreDetails>;
  readonly url: string;
}
