import { withTimeout } from 'es-toolkit/promise/withTimeout';
import { queryStandIn } from './standInServer.web';
import type { StoreDetails, StoreListing } from './storeListing.types';
import { storeUrl } from './storeUrl';

const lookUpTimeout = 20_000;

export const storeListing: StoreListing = {
  lookUp: (country) => withTimeout(() => queryStandIn<StoreDetails>(`store-listing?country=${country}`), lookUpTimeout),
  url: storeUrl,
};
