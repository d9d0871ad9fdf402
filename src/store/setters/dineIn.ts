import type { Outlet } from '@/constants/records/outlet';
import type { BillingAmountData, ProvisionalTable } from '@/constants/records/table';
import type { Amount } from '@/constants/records/values';
import { actionDispatcher } from '../actionDispatcher';
import type { Payloads } from '../state';
import type { AppThunk } from '../thunk';

export const setDineInTableNumber = (tableNumber: number | string) =>
  actionDispatcher('SET_DINE_IN_TABLE_NUMBER', tableNumber);

/** Remembers the table that the guest may have to return to. Without an argument, forgets it. */
export const setPreviouslyScannedTable = ({
  data,
  isShowTableChangeAlert,
}: { data?: ProvisionalTable | null; isShowTableChangeAlert?: boolean } = {}) =>
  actionDispatcher('SET_PREVIOUSLY_SCANNED_TABLE', { tableDetail: data, isShowTableChangeAlert });

/** `data` is the code of the table where the guest has an open session. */
export const setUsersSessionDetail = ({ data }: { data: string | null }) =>
  actionDispatcher('SET_USERS_CURRENT_SESSION_DETAIL', data);

export const setOutletWiseTables =
  ({ tableDetail, outletId }: { tableDetail: ProvisionalTable; outletId: number }): AppThunk =>
  (dispatch, getState) => {
    const { outletWiseTables } = getState().applicationState;
    dispatch(actionDispatcher('SET_OUTLET_WISE_TABLES', { ...outletWiseTables, [outletId]: tableDetail }));
  };

/** `order` contains the outlet of a self-serve order, and is `null` after any other order. */
export const setHasSelfServiceOrders = (order: Payloads['SET_HAS_SELF_SERVICE_ORDERS']) =>
  actionDispatcher('SET_HAS_SELF_SERVICE_ORDERS', order);

export const setCameraPermissionStatus = (isGranted: boolean) =>
  actionDispatcher('SET_CAMERA_PERMISSION_STATUS', isGranted);

export const setOutletForDineInTableBookingRequest = (outlet: Outlet | null) =>
  actionDispatcher('SET_OUTLET_FOR_DINE_IN_TABLE_BOOKING_REQUEST', outlet);

export const setIsUserAcknowledgedForTableBookingRequest = (isAcknowledged: boolean) =>
  actionDispatcher('IS_USER_ACKNOWLEDGED_FOR_TABLE_BOOKING_REQUEST', isAcknowledged);

export const setUserEnteredBillValue = (amount: Amount) =>
  actionDispatcher('SET_USER_ENTERED_BILL_AMOUNT_VALUE', amount);

/** Where guests can only pay bills, the pay button is visible unless `doNotShowButton` is set. */
export const setBillingButtonData = (data: BillingAmountData) => actionDispatcher('SET_BILLING_DATA', data);

/** Also resets the pay button, because switching to another ordering mode may have hidden it. */
export const clearTypedBill = (): AppThunk => (dispatch) => {
  dispatch(setUserEnteredBillValue(0));
  dispatch(setBillingButtonData({}));
};
