import { deviceInfo } from '@/platform/deviceInfo';
import { storeListing } from '@/platform/storeListing';

const parts = (version: string, depth: number) =>
  Array.from({ length: depth }, (_, index) => Number.parseInt(version.split('.')[index] ?? '0', 10) || 0);

/** Returns true if `installed` is older than `listed`. Compares only the first `depth` numbers of the versions. */
export const isOlder = (installed: string, listed: string, depth: number) => {
  const newest = parts(listed, depth);
  const difference = parts(installed, depth)
    .map((part, index) => part - (newest[index] ?? 0))
    .find((step) => step !== 0);
  return difference !== undefined && difference < 0;
};

/** Looks up this app in the app store. Rejects if the store doesn't answer. */
export const getAppDetails = async ({ depth = 2 } = {}) => {
  const listing = await storeListing.lookUp('in');
  const currentVersion = deviceInfo.appVersion;
  const latestVersion = listing.version;
  return { ...listing, needsUpdate: isOlder(currentVersion, latestVersion, depth), currentVersion, latestVersion };
};
