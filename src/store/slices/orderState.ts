import { INITIAL_PAGINATION_PAGE_NUMBER } from '@/constants/appConstants';
import type { LatLong } from '@/constants/records/address';
import type { OrderCart, OrderCharges, OrderRecord } from '@/constants/records/order';
import type { OrderingModeKey } from '@/constants/records/outlet';
import type { Amount, ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import type { RootState } from '../state';
import { reducerOf } from './reducerOf';

/** The orders and the bill of the guest's table session. */
interface DineInSummary {
  dineInOrders: OrderRecord[];
  dineInToPayAmount: number | null;
  dineInOrdersBillTotal: number;
  totalDineInOrders: number;
  dineInPrepaidAmount: number;
  /** Orders that haven't been served yet. The table can't be settled until they are. */
  pendingOrderCount?: Amount;
  dineInOrdersLastPageToFetch?: number;
}

interface PastOrders {
  ordersList: OrderRecord[];
  ordersPageNumberToBeFetched: number;
  /** The number of the last page of past orders that the server has. */
  lastOrdersPageNumber: number;
}

/** Live, past and dine-in orders, and their rating. */
export interface OrderState extends DineInSummary, PastOrders {
  /** Live orders in all modes except fine dining, and ended ones until the home screen shows how they ended. */
  activeOrderDetails: OrderRecord[];
  isLoadingActiveOrders: boolean;
  /** Ended orders for the home screen, newest first. Removed once the guest has rated them or called about them. */
  endedOrders: OrderRecord[];

  // The order on the tracking screen.
  activeOrderId: ServerId | null;
  orderDetail: OrderRecord | null;
  isOrderDetailLoading: boolean;
  /** True while an order that the guest has just paid for is loading. */
  isLoadingNewOrderDetail: boolean;
  /** True while the cart is becoming an order. Unlike `isOrderDetailLoading`, it isn't reset by other requests. */
  isPlacingOrder: boolean;
  orderChargesAndAmount: OrderCharges;
  orderOffers: NonNullable<OrderCart['offers']>;
  /** The rider's route to the guest, by order id. */
  riderPath: { [orderId: string]: LatLong[] };

  isOrdersLoading: boolean;
  isPaginatedOrdersLoading: boolean;

  // After a payment, the app checks whether the cart has become an order.
  isCheckingOrderCreated: boolean;
  isOrderCreatedSuccess: boolean;
  isOrderCreatedError: boolean;

  // The order that the guest is rating.
  orderIdToRate: ServerId | null;
  orderingModeOfOrderIdToRate: OrderingModeKey | null;
  orderWillBeRated: OrderRecord | null;
  orderFeedBackDataToBeEdited: Pick<OrderRecord, 'feedback'> | null;
  isSubmittingFeedBack: boolean;
  /** Orders that the guest has called about. When the guest next opens a push message, the app asks for a rating. */
  orderIdsWillBeRated: ServerId[];

  isFetchingDineInOrders: boolean;
  isFetchingDineInOrdersBillCompletionStatus: boolean;
  isFetchingDineInOrdersBillCompletionStatusError: boolean;
}

type PastOrdersPayload = Pick<PastOrders, 'ordersPageNumberToBeFetched' | 'lastOrdersPageNumber'> & {
  orders: OrderRecord[];
};

export interface OrderPayloads {
  UPDATE_ACTIVE_ORDER_LIST_START: undefined;
  UPDATE_ACTIVE_ORDER_LIST: OrderRecord[];
  UPDATE_ENDED_ORDERS: OrderRecord[];
  SET_ACTIVE_ORDER_ID: ServerId | null;
  PLACED_ORDER_DETAIL_REQUEST: boolean;
  PLACED_ORDER_DETAIL_SUCCESS: OrderRecord;
  PLACED_ORDER_DETAIL_FAILURE: undefined;
  IS_LOADING_NEW_ORDER_DETAIL: boolean;
  IS_PLACING_ORDER: boolean;
  SET_ORDER_CHARGES: { charges: OrderCharges; offers?: OrderCart['offers'] };
  SET_RIDER_PATH: OrderState['riderPath'];
  PAST_ORDERS_REQUEST: { isInitialOrderFetching: boolean };
  PAST_ORDERS_SUCCESS: PastOrdersPayload;
  /** Contains the old list, so that a failed request doesn't lose it. */
  PAST_ORDERS_FAILURE: PastOrdersPayload;
  RESET_ORDERS_FETCH_PAGE_NUMBER: undefined;
  LOGOUT_COMPLETE: undefined;
  CHECK_IS_ORDER_CREATED_REQUEST: undefined;
  CHECK_IS_ORDER_CREATED_SUCCESS: undefined;
  CHECK_IS_ORDER_CREATED_FAILURE: undefined;
  CLEAR_CHECK_ORDER_STATUS_STATE: undefined;
  SET_ORDER_ID_FOR_RATING: {
    orderId: ServerId | null;
    orderingMode: OrderingModeKey | null;
    order: OrderRecord | null;
  };
  SET_ORDER_FEEDBACK_TO_BE_EDITED: OrderState['orderFeedBackDataToBeEdited'];
  IS_SUBMITTING_FEEDBACK_START: undefined;
  IS_SUBMITTING_FEEDBACK_COMPLETE: undefined;
  UPDATED_ORDERS_FOR_RATINGS: ServerId[];
  DINE_IN_ORDERS_BILL_PRINTED_ACKNOWLEDGEMENT_START: undefined;
  DINE_IN_ORDERS_BILL_PRINTED_ACKNOWLEDGEMENT_COMPLETE: undefined;
  DINE_IN_ORDERS_BILL_PRINTED_ACKNOWLEDGEMENT_ERROR: undefined;
  FETCH_DINE_IN_ORDERS_START: undefined;
  FETCH_DINE_IN_ORDERS_COMPLETE: DineInSummary;
}

const firstPage = {
  ordersPageNumberToBeFetched: INITIAL_PAGINATION_PAGE_NUMBER,
  lastOrdersPageNumber: INITIAL_PAGINATION_PAGE_NUMBER,
};

const noOrderCheck = { isCheckingOrderCreated: false, isOrderCreatedSuccess: false, isOrderCreatedError: false };

/** For guests without a table session. */
export const emptyDineInSummary: DineInSummary = {
  dineInOrders: [],
  dineInToPayAmount: 0,
  dineInOrdersBillTotal: 0,
  totalDineInOrders: 0,
  dineInPrepaidAmount: 0,
};

export const initialState: OrderState = {
  activeOrderDetails: [],
  isLoadingActiveOrders: false,
  endedOrders: [],

  activeOrderId: null,
  orderDetail: null,
  isOrderDetailLoading: false,
  isLoadingNewOrderDetail: false,
  isPlacingOrder: false,
  orderChargesAndAmount: {},
  orderOffers: [],
  riderPath: {},

  ordersList: [],
  ...firstPage,
  isOrdersLoading: false,
  isPaginatedOrdersLoading: false,

  ...noOrderCheck,

  orderIdToRate: null,
  orderingModeOfOrderIdToRate: null,
  orderWillBeRated: null,
  orderFeedBackDataToBeEdited: null,
  isSubmittingFeedBack: false,
  orderIdsWillBeRated: [],

  ...emptyDineInSummary,
  dineInToPayAmount: null,
  pendingOrderCount: 0,
  dineInOrdersLastPageToFetch: 0,
  isFetchingDineInOrders: false,
  isFetchingDineInOrdersBillCompletionStatus: false,
  isFetchingDineInOrdersBillCompletionStatusError: false,
};

export const storedKeys = ['orderIdsWillBeRated'] as const satisfies readonly (keyof OrderState)[];

const applyPastOrders = (_: OrderState, { orders, ...pages }: PastOrdersPayload) => ({
  ...pages,
  ordersList: orders,
  isOrdersLoading: false,
  isPaginatedOrdersLoading: false,
});

/** Past orders are updated too, because their list is shown again when the guest leaves an order. */
const withUpdatedOrder = (orders: OrderRecord[], updated: OrderRecord) => {
  const isSameOrder = ({ order_id: id }: OrderRecord) => isSameId(id, updated.order_id);
  return orders.some(isSameOrder) ? orders.map((order) => (isSameOrder(order) ? updated : order)) : orders;
};

export const orderState = reducerOf<OrderState, OrderPayloads>(
  initialState,
  {
    UPDATE_ACTIVE_ORDER_LIST_START: () => ({ isLoadingActiveOrders: true }),
    UPDATE_ACTIVE_ORDER_LIST: (_, activeOrderDetails) => ({
      activeOrderDetails,
      isLoadingActiveOrders: false,
      isOrderDetailLoading: false,
    }),
    UPDATE_ENDED_ORDERS: (_, endedOrders) => ({ endedOrders }),
    SET_ACTIVE_ORDER_ID: (_, activeOrderId) => ({ activeOrderId }),
    PLACED_ORDER_DETAIL_REQUEST: (_, isOrderDetailLoading) => ({ isOrderDetailLoading }),
    PLACED_ORDER_DETAIL_SUCCESS: ({ ordersList }, orderDetail) => ({
      orderDetail,
      ordersList: withUpdatedOrder(ordersList, orderDetail),
      activeOrderId: orderDetail.order_id,
      isOrderDetailLoading: false,
    }),
    PLACED_ORDER_DETAIL_FAILURE: () => ({
      orderDetail: null,
      activeOrderId: null,
      isOrderDetailLoading: false,
      orderChargesAndAmount: initialState.orderChargesAndAmount,
      orderOffers: initialState.orderOffers,
    }),
    IS_LOADING_NEW_ORDER_DETAIL: (_, isLoadingNewOrderDetail) => ({ isLoadingNewOrderDetail }),
    IS_PLACING_ORDER: (_, isPlacingOrder) => ({ isPlacingOrder }),
    SET_ORDER_CHARGES: (_, { charges, offers = initialState.orderOffers }) => ({
      orderChargesAndAmount: charges,
      orderOffers: offers,
    }),
    SET_RIDER_PATH: (_, riderPath) => ({ riderPath }),
    PAST_ORDERS_REQUEST: (_, { isInitialOrderFetching }) => ({
      isOrdersLoading: isInitialOrderFetching,
      isPaginatedOrdersLoading: !isInitialOrderFetching,
    }),
    PAST_ORDERS_SUCCESS: applyPastOrders,
    PAST_ORDERS_FAILURE: applyPastOrders,
    RESET_ORDERS_FETCH_PAGE_NUMBER: () => firstPage,
    // The next guest must not see these orders, even if their own can't be loaded.
    LOGOUT_COMPLETE: () => ({
      ...firstPage,
      ordersList: initialState.ordersList,
      endedOrders: initialState.endedOrders,
      orderDetail: null,
      orderIdsWillBeRated: initialState.orderIdsWillBeRated,
    }),
    CHECK_IS_ORDER_CREATED_REQUEST: () => ({ ...noOrderCheck, isCheckingOrderCreated: true }),
    CHECK_IS_ORDER_CREATED_SUCCESS: () => ({ ...noOrderCheck, isOrderCreatedSuccess: true }),
    CHECK_IS_ORDER_CREATED_FAILURE: () => ({ ...noOrderCheck, isOrderCreatedError: true }),
    CLEAR_CHECK_ORDER_STATUS_STATE: () => noOrderCheck,
    SET_ORDER_ID_FOR_RATING: (_, { orderId, orderingMode, order }) => ({
      orderIdToRate: orderId,
      orderingModeOfOrderIdToRate: orderingMode,
      orderWillBeRated: order,
    }),
    SET_ORDER_FEEDBACK_TO_BE_EDITED: (_, orderFeedBackDataToBeEdited) => ({ orderFeedBackDataToBeEdited }),
    IS_SUBMITTING_FEEDBACK_START: () => ({ isSubmittingFeedBack: true }),
    IS_SUBMITTING_FEEDBACK_COMPLETE: () => ({ isSubmittingFeedBack: false }),
    UPDATED_ORDERS_FOR_RATINGS: (_, orderIdsWillBeRated) => ({ orderIdsWillBeRated }),
    DINE_IN_ORDERS_BILL_PRINTED_ACKNOWLEDGEMENT_START: () => ({
      isFetchingDineInOrdersBillCompletionStatus: true,
      isFetchingDineInOrdersBillCompletionStatusError: false,
    }),
    DINE_IN_ORDERS_BILL_PRINTED_ACKNOWLEDGEMENT_COMPLETE: () => ({
      isFetchingDineInOrdersBillCompletionStatus: false,
    }),
    DINE_IN_ORDERS_BILL_PRINTED_ACKNOWLEDGEMENT_ERROR: () => ({
      isFetchingDineInOrdersBillCompletionStatusError: true,
    }),
    FETCH_DINE_IN_ORDERS_START: () => ({ isFetchingDineInOrders: true }),
    FETCH_DINE_IN_ORDERS_COMPLETE: (_, summary) => ({
      dineInOrders: summary.dineInOrders,
      dineInToPayAmount: summary.dineInToPayAmount,
      dineInOrdersBillTotal: summary.dineInOrdersBillTotal,
      totalDineInOrders: summary.totalDineInOrders,
      dineInPrepaidAmount: summary.dineInPrepaidAmount,
      pendingOrderCount: summary.pendingOrderCount,
      dineInOrdersLastPageToFetch: summary.dineInOrdersLastPageToFetch,
      isFetchingDineInOrders: false,
    }),
  },
  (state, key, stored) => (key === 'orderState' && stored ? { ...state, ...stored } : state),
);

export const selectActiveOrders = (state: RootState) => state.orderState.activeOrderDetails;
export const selectOrderDetail = (state: RootState) => state.orderState.orderDetail;
/** `null` while another order is loading, because `orderDetail` is still the previous one. */
export const selectShownOrder = ({ orderState: { orderDetail, activeOrderId } }: RootState) =>
  isSameId(orderDetail?.order_id, activeOrderId) ? orderDetail : null;
export const selectIsPlacingOrder = (state: RootState) => state.orderState.isPlacingOrder;
export const selectIsOrderDetailLoading = ({ orderState }: RootState) =>
  orderState.isOrderDetailLoading || orderState.isPlacingOrder;
export const selectDineInOrders = (state: RootState) => state.orderState.dineInOrders;
