import type { ServerId } from '@/constants/records/values';
import { loadOrder } from './loadOrder';
import { setShownOrder } from './setShownOrder';

/** Loads an order for the tracking screen. Unlike `fetchPlacedOrderById`, doesn't update home. */
export const fetchPastOrderDetail = (orderId: ServerId | null | undefined) => loadOrder(orderId, setShownOrder);
