import { withTimeout } from 'es-toolkit/promise/withTimeout';
import { askStandIn } from './standInServer.web';
import type { StoreDetails, StoreListing } from './storeListing.types';
import { storeUrl } from './storeUrl';

const answerLimit = 5000;

export const storeListing: StoreListing = {
  lookUp: (country) => withTimeout(() => askStandIn<StoreDetails>(`store-listing?country=${country}`), answerLimit),
  url: storeUrl,
};
