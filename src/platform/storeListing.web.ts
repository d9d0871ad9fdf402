import { withTimeout } from 'es-toolkit/promise/withTimeout';
import { askStandIn } from './standInServer.web';
import type { StoreDetails, StoreListing } from './storeListing.types';
import { storeUrl } from './storeUrl';

/** Nobody waits for it. */
const answerLimit = 20_000;

export const storeListing: StoreListing = {
  lookUp: (country) => withTimeout(() => askStandIn<StoreDetails>(`store-listing?country=${country}`), answerLimit),
  url: storeUrl,
};
