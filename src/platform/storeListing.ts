import { withTimeout } from 'es-toolkit/promise/withTimeout';
import { IOS_BUNDLE_ID } from '@/constants/buildSettings';
import type { StoreDetails, StoreListing } from './storeListing.types';
import { storeUrl } from './storeUrl';
import { system } from './system';

const lookUpTimeout = 20_000;

const appStoreDetails = async (country: string): Promise<StoreDetails | undefined> => {
  const query = new URLSearchParams({ bundleId: IOS_BUNDLE_ID, country });
  const response = await fetch(`https://itunes.apple.com/lookup?${query}`);
  const { results } = (await response.json()) as { results: StoreDetails[] };
  return results[0];
};

/** Google Play has no API for this, so read the version from the page's data. */
const playStoreDetails = async (country: string): Promise<StoreDetails | undefined> => {
  const response = await fetch(`${storeUrl}&hl=en&gl=${country}`);
  const version = /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(await response.text())?.[1];
  return version ? { version } : undefined;
};

export const storeListing: StoreListing = {
  async lookUp(country) {
    const read = system === 'ios' ? appStoreDetails : playStoreDetails;
    const details = await withTimeout(() => read(country), lookUpTimeout);
    if (!details?.version) throw new Error('No version found in the store');
    return details;
  },
  url: storeUrl,
};
