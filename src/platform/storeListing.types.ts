export interface StoreDetails {
  /** The newest version that the store has. */
  version: string;
}

/** This app's page in the store of the phone's system. */
export interface StoreListing {
  /** Reads the page of a country, given as ISO code. Fails without a version, and when the store does not answer in time. */
  lookUp(country: string): Promise<StoreDetails>;
  readonly url: string;
}
