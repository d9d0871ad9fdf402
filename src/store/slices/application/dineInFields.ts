import type { Outlet } from '@/constants/records/outlet';
import type {
  BillingAmountData,
  BillPaymentOffer,
  CustomerBillPayment,
  ProvisionalTable,
  TableBookingRequestData,
} from '@/constants/records/table';
import type { Amount, ServerId } from '@/constants/records/values';
import type { Changes } from '../reducerOf';

/** Tables and their sessions, table bookings and bill payments. */
export interface DineInFields {
  /** The guest's table, from a scanned code, a link or an open session. */
  tableDetail: ProvisionalTable | null;
  isLoadingTableDetail: boolean;
  tableNumber?: number | string | null;
  /**
   * The guest's previous table. They return to it if they choose to stay there, or if the server refuses the cart for
   * the new table.
   */
  previouslyScannedTable?: ProvisionalTable | null;
  isShowTableChangeAlert?: boolean;
  /** Code of the table where the guest has an open session. */
  usersCurrentSessionDetail: string | null;
  /** The table sessions in which the guest, or a friend at their table, has ordered. */
  usersDineInOrders: { [sessionId: string]: object };
  /**
   * Tables with an open session at outlets that the guest has left, by outlet id. They aren't restored when the guest
   * returns.
   */
  outletWiseTables: { [outletId: string]: ProvisionalTable } | null;
  /**
   * The outlet of the latest order if it was a self-serve one, and `null` if it wasn't. `false` before the first order.
   * No screen uses this.
   */
  isHasSelfServeOrder: { isHasOredrs: true; outletId?: ServerId } | false | null;
  hasCameraPermission?: boolean;
  isCheckingForDeeplink: boolean;

  selectedOutletForDineInTableBookingRequest: Outlet | null;
  tableBookingRequestData: TableBookingRequestData | null;
  isLoadingTableBookingRequestStatus: boolean;
  isUserAcknowledgedForTableBookingRequest: boolean;
  isSubmittingDineInTableBookingRequest: boolean;
  isDineInTableBookingSubmittedSuccessFully: boolean;
  isDineInTableBookingError: boolean;
  isDeletingDineInTableBookingRequest: boolean;
  isDeleteTableBookingRequestSubmittedSuccessFully: boolean;
  isDeleteTableBookingRequestError: boolean;

  activeBillPaymentOffer: BillPaymentOffer;
  isFetchingBillPaymentOffers: boolean;
  billingAmountData: BillingAmountData;
  userEnteredBillValue: Amount;
  pastBillPayments: CustomerBillPayment[];
  pastBillPaymentsLastPageToFetch?: number;
  isFetchingPastBillPayments: boolean;
}

export interface DineInPayloads {
  FETCH_TABLE_DETAIL_START: undefined;
  FETCH_TABLE_DETAIL_COMPLETE: ProvisionalTable | null;
  RESET_TABLE_DETAIL: ProvisionalTable | null;
  SET_DINE_IN_TABLE_NUMBER: number | string;
  /** An empty record clears both fields. */
  SET_PREVIOUSLY_SCANNED_TABLE: { tableDetail?: ProvisionalTable | null; isShowTableChangeAlert?: boolean };
  SET_USERS_CURRENT_SESSION_DETAIL: string | null;
  UPDATE_CURRENT_USERS_DINE_ORDERS: DineInFields['usersDineInOrders'];
  SET_OUTLET_WISE_TABLES: DineInFields['outletWiseTables'];
  SET_HAS_SELF_SERVICE_ORDERS: Exclude<DineInFields['isHasSelfServeOrder'], false>;
  SET_CAMERA_PERMISSION_STATUS: boolean | undefined;
  SET_CHECKING_IS_OPENED_BY_DEEPLINK: boolean;

  SET_OUTLET_FOR_DINE_IN_TABLE_BOOKING_REQUEST: Outlet | null;
  GET_TABLE_BOOKING_REQUEST_STATUS_START: undefined;
  GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE: { tableBookingStatus?: TableBookingRequestData | null };
  IS_USER_ACKNOWLEDGED_FOR_TABLE_BOOKING_REQUEST: boolean;
  SUBMIT_TABLE_BOOKING_REQUEST_START: undefined;
  SUBMIT_TABLE_BOOKING_REQUEST_COMPLETE: undefined;
  SUBMIT_TABLE_BOOKING_REQUEST_ERROR: undefined;
  DELETE_TABLE_BOOKING_REQUEST_START: undefined;
  DELETE_TABLE_BOOKING_REQUEST_COMPLETE: undefined;
  DELETE_TABLE_BOOKING_REQUEST_ERROR: undefined;

  FETCH_BILL_PAYMENT_OFFERS_REQUEST: undefined;
  FETCH_BILL_PAYMENT_OFFERS_SUCCESS: BillPaymentOffer | null | undefined;
  SET_BILLING_DATA: BillingAmountData;
  SET_USER_ENTERED_BILL_AMOUNT_VALUE: Amount;
  FETCH_PAST_BILL_PAYMENTS_REQUEST: undefined;
  FETCH_PAST_BILL_PAYMENTS_SUCCESS: { data: CustomerBillPayment[]; pastBillPaymentsLastPageToFetch?: number };
}

export const dineInFields: DineInFields = {
  tableDetail: null,
  isLoadingTableDetail: false,
  tableNumber: null,
  previouslyScannedTable: null,
  isShowTableChangeAlert: false,
  usersCurrentSessionDetail: null,
  usersDineInOrders: {},
  outletWiseTables: null,
  isHasSelfServeOrder: false,
  isCheckingForDeeplink: false,

  selectedOutletForDineInTableBookingRequest: null,
  tableBookingRequestData: null,
  isLoadingTableBookingRequestStatus: false,
  isUserAcknowledgedForTableBookingRequest: false,
  isSubmittingDineInTableBookingRequest: false,
  isDineInTableBookingSubmittedSuccessFully: false,
  isDineInTableBookingError: false,
  isDeletingDineInTableBookingRequest: false,
  isDeleteTableBookingRequestSubmittedSuccessFully: false,
  isDeleteTableBookingRequestError: false,

  activeBillPaymentOffer: {},
  isFetchingBillPaymentOffers: false,
  billingAmountData: {},
  userEnteredBillValue: 0,
  pastBillPayments: [],
  isFetchingPastBillPayments: false,
};

const attachTable = (_: DineInFields, tableDetail: ProvisionalTable | null) => ({
  tableDetail,
  tableNumber: tableDetail?.id,
  isLoadingTableDetail: false,
});

export const dineInChanges: Changes<DineInFields, DineInPayloads> = {
  FETCH_TABLE_DETAIL_START: () => ({ isLoadingTableDetail: true }),
  FETCH_TABLE_DETAIL_COMPLETE: attachTable,
  RESET_TABLE_DETAIL: attachTable,
  SET_DINE_IN_TABLE_NUMBER: (_, tableNumber) => ({ tableNumber }),
  SET_PREVIOUSLY_SCANNED_TABLE: (_, { tableDetail, isShowTableChangeAlert }) => ({
    previouslyScannedTable: tableDetail,
    isShowTableChangeAlert,
  }),
  SET_USERS_CURRENT_SESSION_DETAIL: (_, usersCurrentSessionDetail) => ({ usersCurrentSessionDetail }),
  UPDATE_CURRENT_USERS_DINE_ORDERS: (_, usersDineInOrders) => ({ usersDineInOrders }),
  SET_OUTLET_WISE_TABLES: (_, outletWiseTables) => ({ outletWiseTables }),
  SET_HAS_SELF_SERVICE_ORDERS: (_, isHasSelfServeOrder) => ({ isHasSelfServeOrder }),
  SET_CAMERA_PERMISSION_STATUS: (_, hasCameraPermission) => ({ hasCameraPermission }),
  SET_CHECKING_IS_OPENED_BY_DEEPLINK: (_, isCheckingForDeeplink) => ({ isCheckingForDeeplink }),

  SET_OUTLET_FOR_DINE_IN_TABLE_BOOKING_REQUEST: (_, outlet) => ({ selectedOutletForDineInTableBookingRequest: outlet }),
  GET_TABLE_BOOKING_REQUEST_STATUS_START: () => ({ isLoadingTableBookingRequestStatus: true }),
  GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE: (_, { tableBookingStatus = null }) => ({
    tableBookingRequestData: tableBookingStatus,
    isLoadingTableBookingRequestStatus: false,
  }),
  IS_USER_ACKNOWLEDGED_FOR_TABLE_BOOKING_REQUEST: (_, isUserAcknowledgedForTableBookingRequest) => ({
    isUserAcknowledgedForTableBookingRequest,
  }),
  SUBMIT_TABLE_BOOKING_REQUEST_START: () => ({
    isSubmittingDineInTableBookingRequest: true,
    isDineInTableBookingSubmittedSuccessFully: false,
    isDineInTableBookingError: false,
  }),
  SUBMIT_TABLE_BOOKING_REQUEST_COMPLETE: () => ({
    isSubmittingDineInTableBookingRequest: false,
    isDineInTableBookingSubmittedSuccessFully: true,
  }),
  SUBMIT_TABLE_BOOKING_REQUEST_ERROR: () => ({
    isSubmittingDineInTableBookingRequest: false,
    isDineInTableBookingError: true,
  }),
  DELETE_TABLE_BOOKING_REQUEST_START: () => ({
    isDeletingDineInTableBookingRequest: true,
    isDeleteTableBookingRequestSubmittedSuccessFully: false,
    isDeleteTableBookingRequestError: false,
  }),
  DELETE_TABLE_BOOKING_REQUEST_COMPLETE: () => ({
    isDeletingDineInTableBookingRequest: false,
    isDeleteTableBookingRequestSubmittedSuccessFully: true,
  }),
  DELETE_TABLE_BOOKING_REQUEST_ERROR: () => ({
    isDeletingDineInTableBookingRequest: false,
    isDeleteTableBookingRequestError: true,
  }),

  FETCH_BILL_PAYMENT_OFFERS_REQUEST: () => ({ isFetchingBillPaymentOffers: true }),
  FETCH_BILL_PAYMENT_OFFERS_SUCCESS: (_, offer) => ({
    activeBillPaymentOffer: offer ?? {},
    isFetchingBillPaymentOffers: false,
  }),
  SET_BILLING_DATA: (_, billingAmountData) => ({ billingAmountData }),
  SET_USER_ENTERED_BILL_AMOUNT_VALUE: (_, userEnteredBillValue) => ({ userEnteredBillValue }),
  FETCH_PAST_BILL_PAYMENTS_REQUEST: () => ({ isFetchingPastBillPayments: true }),
  FETCH_PAST_BILL_PAYMENTS_SUCCESS: (_, { data, pastBillPaymentsLastPageToFetch }) => ({
    pastBillPayments: data,
    pastBillPaymentsLastPageToFetch,
    isFetchingPastBillPayments: false,
  }),
};
