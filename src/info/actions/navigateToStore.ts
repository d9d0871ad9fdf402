import { appLinks } from '@/platform/appLinks';
import { storeListing } from '@/platform/storeListing';

/** Opens the app's page in the phone's app store. If that fails, the guest can press again. */
export const navigateToStore = () => appLinks.open(storeListing.url).catch(() => {});
