import { isEqual } from 'es-toolkit/predicate/isEqual';
import { isSilence } from '@/api/answers';
import { appDeleteRequest, appPostRequest, appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ApiResult } from '@/api/results';
import { DINE_IN_REQUEST_REJECTED_STATUS } from '@/constants/appConstants';
import type { TableBookingForm, TableBookingRequest, TableBookingRequestData } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsUserAcknowledgedForTableBookingRequest } from '@/store/setters/dineIn';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { bookingForm } from '../rules/bookingForm';
import { bookingIn, queryBooking, storeBooking } from './fetchDineTableRequestStatus';

const showFailure = (title: string, { error }: ApiResult) =>
  showAppAlert({ title, message: error?.data?.message ?? label('TABLE_BOOKING_ERROR', 'TABLE_BOOKING_ERROR') });

/**
 * Resolves to true if a request has succeeded. If its response was lost, loads the booking to find out whether it is as
 * expected.
 */
const confirmSuccess = async (result: ApiResult, isExpected: (booking: TableBookingRequestData | null) => boolean) => {
  if (result.success) return true;
  if (!isSilence(result)) return false;
  const reply = await queryBooking();
  return reply.success && isExpected(bookingIn(reply));
};

const isBookingFor = (
  form: TableBookingForm,
  outletId: ServerId | undefined,
  booking: TableBookingRequestData | null,
) => {
  if (!booking || booking.status === DINE_IN_REQUEST_REJECTED_STATUS) return false;
  const isSameOutlet = isSameId(booking.outlet_id, outletId ?? booking.outlet_id);
  return isSameOutlet && isEqual(bookingForm(booking), form);
};

interface Submission {
  send: (request: TableBookingRequest) => Promise<ApiResult>;
  failureTitle: () => string;
}

/** Sends the form to the restaurant. Resolves to true if the form has arrived. */
const submit =
  (form: TableBookingForm, { send, failureTitle }: Submission): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('SUBMIT_TABLE_BOOKING_REQUEST_START'));
    const { selectedOutletForDineInTableBookingRequest: outlet, tableBookingRequestData } = getState().applicationState;
    const request: TableBookingRequest = {
      ...form,
      device_id: selectUserDeviceId(getState()),
      outlet_id: outlet?.outlet_id ?? tableBookingRequestData?.outlet_id,
    };
    const result = await send(request);
    const isBooked = await confirmSuccess(result, (booking) => isBookingFor(form, request.outlet_id, booking));
    if (isBooked) {
      // Show the decision on this request, even if the guest has dismissed an earlier one.
      dispatch(setIsUserAcknowledgedForTableBookingRequest(false));
      dispatch(actionDispatcher('SUBMIT_TABLE_BOOKING_REQUEST_COMPLETE'));
      // Don't wait for the server's copy, so that the guest can view and change the booking immediately.
      dispatch(storeBooking({ ...form, outlet_id: request.outlet_id ?? '', status: 'pending' }));
    } else {
      dispatch(actionDispatcher('SUBMIT_TABLE_BOOKING_REQUEST_ERROR'));
      showFailure(failureTitle(), result);
    }
    return isBooked;
  };

export const bookDineInTable = (form: TableBookingForm) =>
  submit(form, {
    send: (request) => appPostRequest(ApiEndpoints.create_table_booking_request(), request),
    failureTitle: () => label('booking_request_create_error', 'table booking'),
  });

export const editDineInTableBookingRequest = (form: TableBookingForm) =>
  submit(form, {
    send: (request) => appPutRequest(ApiEndpoints.edit_table_booking_request(), request),
    failureTitle: () => label('booking_request_edit_error', 'table booking'),
  });

/** Resolves to true once the booking is cancelled. */
export const deleteDineInTableBookingRequest = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('DELETE_TABLE_BOOKING_REQUEST_START'));
  const data = { device_id: selectUserDeviceId(getState()) };
  const result = await appDeleteRequest(ApiEndpoints.delete_table_booking_request(), { data });
  const isGone = await confirmSuccess(result, (booking) => booking === null);
  if (isGone) {
    dispatch(actionDispatcher('DELETE_TABLE_BOOKING_REQUEST_COMPLETE'));
    dispatch(storeBooking(null));
  } else {
    dispatch(actionDispatcher('DELETE_TABLE_BOOKING_REQUEST_ERROR'));
    showFailure(label('booking_request_delete_error', 'table booking'), result);
  }
  return isGone;
};
