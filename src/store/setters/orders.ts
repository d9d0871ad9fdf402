import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '../actionDispatcher';
import { emptyDineInSummary } from '../slices/orderState';

/** Takes the order that the tracking screen shows. */
export const setActiveOrderId = (orderId: ServerId | null) => actionDispatcher('SET_ACTIVE_ORDER_ID', orderId);

/** A flag left over from an earlier try would block the payment screen. */
export const clearOrderDetailLoadingState = () => actionDispatcher('PLACED_ORDER_DETAIL_REQUEST', false);

export const clearCheckOrderStatusState = () => actionDispatcher('CLEAR_CHECK_ORDER_STATUS_STATE');

/** The next fetch of past orders starts anew. */
export const resetOrdersFetchPageNumber = () => actionDispatcher('RESET_ORDERS_FETCH_PAGE_NUMBER');

export const clearDineInOrders = () => actionDispatcher('FETCH_DINE_IN_ORDERS_COMPLETE', emptyDineInSummary);
