import { FINE_DINE, QSR } from '@/constants/appConstants';
import type { OrderingModeKey, RestaurantOrderingMode } from '@/constants/records/outlet';

/** Returns true for the kinds of service in which guests scan their table's code before they order. */
export const isTableService = (kind: RestaurantOrderingMode | OrderingModeKey | null | undefined) =>
  kind === FINE_DINE || kind === QSR;
