import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '../actionDispatcher';
import { emptyDineInSummary } from '../slices/orderState';

/** `orderId` is the order on the tracking screen. */
export const setActiveOrderId = (orderId: ServerId | null) => actionDispatcher('SET_ACTIVE_ORDER_ID', orderId);

/** A loading state left over from an earlier attempt would block the payment screen. */
export const clearOrderDetailLoadingState = () => actionDispatcher('PLACED_ORDER_DETAIL_REQUEST', false);

export const clearCheckOrderStatusState = () => actionDispatcher('CLEAR_CHECK_ORDER_STATUS_STATE');

/** The next request for past orders starts with the first page again. */
export const resetOrdersFetchPageNumber = () => actionDispatcher('RESET_ORDERS_FETCH_PAGE_NUMBER');

export const clearDineInOrders = () => actionDispatcher('FETCH_DINE_IN_ORDERS_COMPLETE', emptyDineInSummary);
