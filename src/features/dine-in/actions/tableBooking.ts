import { type ApiResult, appDeleteRequest, appGetRequest, appPostRequest, appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { DINE_IN_REQUEST_APPROVED_STATUS, DINE_IN_REQUEST_REJECTED_STATUS } from '@/constants/appConstants';
import type { Outlet } from '@/constants/records/outlet';
import type { TableBookingForm, TableBookingRequest, TableBookingRequestData } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';
import { completeOutletList } from '@/features/outlets/actions/completeOutletList';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import {
  setIsUserAcknowledgedForTableBookingRequest,
  setOutletForDineInTableBookingRequest,
} from '@/store/setters/dineIn';
import { selectOutletList, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectAuthToken, selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** Tells of the restaurant's decision, until the guest has said that they know. */
const announce =
  (title: string, message: string): AppThunk =>
  (dispatch, getState) => {
    if (getState().applicationState.isUserAcknowledgedForTableBookingRequest) return;
    showAppAlert({
      title,
      message,
      onPressOk: () => dispatch(setIsUserAcknowledgedForTableBookingRequest(true)),
    });
  };

const announceDecision =
  (status: TableBookingRequestData['status'] | undefined): AppThunk =>
  (dispatch) => {
    if (status === DINE_IN_REQUEST_APPROVED_STATUS) {
      const message = label('booking_request_approved', 'Your table Booking request is approved.');
      dispatch(announce(label('booking_request', 'booking request approved'), message));
    } else if (status === DINE_IN_REQUEST_REJECTED_STATUS) {
      const message = label('booking_request_rejected_message', 'Your table Booking request is rejected.');
      dispatch(announce(label('booking_request_rejected', 'booking request rejected'), message));
    }
  };

const askForRequest = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const authToken = selectAuthToken(getState());
  const keep = (tableBookingStatus: TableBookingRequestData | null) =>
    dispatch(actionDispatcher(ActionTypes.GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE, { tableBookingStatus }));
  // The last guest's booking is nobody else's.
  if (!authToken) {
    keep(null);
    return true;
  }

  dispatch(actionDispatcher(ActionTypes.GET_TABLE_BOOKING_REQUEST_STATUS_START));
  const { success, data } = await appGetRequest<{ outlet_table_request?: TableBookingRequestData | null }>(
    ApiEndpoints.get_table_booking_requests_status(),
  );
  const isSameGuest = selectAuthToken(getState()) === authToken;
  const request = (isSameGuest && data?.outlet_table_request) || null;
  dispatch(announceDecision(request?.status));
  keep(request?.status === DINE_IN_REQUEST_REJECTED_STATUS ? null : request);
  return success;
};

let running: Promise<boolean> | undefined;

/**
 * Gets the guest's booking. One that was turned down is none any more. Login and booking screen may ask at the same
 * time: the guest hears of a decision once. Resolves to whether the server has answered.
 */
export const fetchDineTableRequestStatus = (): AppThunk<Promise<boolean>> => (dispatch) => {
  running ??= dispatch(askForRequest()).finally(() => {
    running = undefined;
  });
  return running;
};

const tellFailure = (title: string, { error }: ApiResult) =>
  showAppAlert({ title, message: error?.data?.message ?? 'TABLE_BOOKING_ERROR' });

const submit =
  (
    form: TableBookingForm,
    send: (request: TableBookingRequest) => Promise<ApiResult>,
    failureTitle: () => string,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher(ActionTypes.SUBMIT_TABLE_BOOKING_REQUEST_START));
    const result = await send({
      ...form,
      device_id: selectUserDeviceId(getState()),
      outlet_id: getState().applicationState.selectedOutletForDineInTableBookingRequest?.outlet_id,
    });
    if (result.success) {
      // The decision on the new request is news again.
      dispatch(setIsUserAcknowledgedForTableBookingRequest(false));
      dispatch(actionDispatcher(ActionTypes.SUBMIT_TABLE_BOOKING_REQUEST_COMPLETE));
    } else {
      dispatch(actionDispatcher(ActionTypes.SUBMIT_TABLE_BOOKING_REQUEST_ERROR));
      tellFailure(failureTitle(), result);
    }
  };

export const bookDineInTable = (form: TableBookingForm) =>
  submit(
    form,
    (request) => appPostRequest(ApiEndpoints.create_table_booking_request(), request),
    () => label('booking_request_create_error', 'table booking'),
  );

export const editDineInTableBookingRequest = (form: TableBookingForm) =>
  submit(
    form,
    (request) => appPutRequest(ApiEndpoints.edit_table_booking_request(), request),
    () => label('booking_request_edit_error', 'table booking'),
  );

/** Resolves to whether the booking is gone. */
export const deleteDineInTableBookingRequest = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(actionDispatcher(ActionTypes.DELETE_TABLE_BOOKING_REQUEST_START));
  const data = { device_id: selectUserDeviceId(getState()) };
  const result = await appDeleteRequest(ApiEndpoints.delete_table_booking_request(), { data });
  if (result.success) {
    dispatch(actionDispatcher(ActionTypes.DELETE_TABLE_BOOKING_REQUEST_COMPLETE));
  } else {
    dispatch(actionDispatcher(ActionTypes.DELETE_TABLE_BOOKING_REQUEST_ERROR));
    tellFailure(label('booking_request_delete_error', 'table booking'), result);
  }
  return result.success;
};

export const getOutlet = (outletList: Outlet[], outletId: ServerId | undefined) =>
  outletList.find(({ outlet_id }) => String(outlet_id) === String(outletId));

/** The outlet of the guest's booking, else the one where they order. */
export const setSelectedOutletForDineInTableBooking = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const booked = getState().applicationState.tableBookingRequestData?.outlet_id;
  const find = () => getOutlet(selectOutletList(getState()), booked);
  // Often only the nearest outlet is known yet: a change would move the booking there.
  if (booked && !find()) await dispatch(completeOutletList());
  dispatch(setOutletForDineInTableBookingRequest(find() ?? selectSelectedOutlet(getState())));
};
