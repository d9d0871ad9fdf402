import { appLinks } from '@/platform/appLinks';
import { storeListing } from '@/platform/storeListing';

/** Opens this app's page in the store. Where that fails the guest can press again. */
export const navigateToStore = () => appLinks.open(storeListing.url).catch(() => {});
