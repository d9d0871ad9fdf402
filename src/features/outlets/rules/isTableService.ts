import { FINE_DINE, QSR } from '@/constants/appConstants';
import type { OrderingModeKey, RestaurantOrderingMode } from '@/constants/records/outlet';

/** The kinds of service in which guests order at a table, whose code they scan first. */
export const isTableService = (kind: RestaurantOrderingMode | OrderingModeKey | null | undefined) =>
  kind === FINE_DINE || kind === QSR;
