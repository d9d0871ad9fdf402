import type { ServerId } from '@/constants/records/values';
import { loadOrder } from './loadOrder';
import { showOrder } from './showOrder';

/** Makes an order that has ended the one that is shown. Nobody follows it any more. */
export const fetchPastOrderDetail = (orderId: ServerId | null | undefined) => loadOrder(orderId, showOrder);
