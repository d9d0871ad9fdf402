import { deviceInfo } from '@/platform/deviceInfo';
import { storeListing } from '@/platform/storeListing';

const numberAt = (index: number, version: string) => Number.parseInt(version.split('.')[index] ?? '', 10) || 0;

/** Returns true if `installed` is older than `listed`. Compares only the first `depth` numbers of the versions. */
export const isOlder = (installed: string, listed: string, depth: number) => {
  for (let index = 0; index < depth; index += 1) {
    const difference = numberAt(index, installed) - numberAt(index, listed);
    if (difference !== 0) return difference < 0;
  }
  return false;
};

/** Looks up this app in the app store. Rejects if the store doesn't answer. */
export const getAppDetails = async ({ depth = 2 } = {}) => {
  const listing = await storeListing.lookUp('in');
  const currentVersion = deviceInfo.appVersion;
  const latestVersion = listing.version;
  return { ...listing, needsUpdate: isOlder(currentVersion, latestVersion, depth), currentVersion, latestVersion };
};
