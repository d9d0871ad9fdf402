import { isSilence } from '@/api/answers';
import { type ApiResult, appDeleteRequest, appPostRequest, appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { DINE_IN_REQUEST_REJECTED_STATUS } from '@/constants/appConstants';
import type { TableBookingForm, TableBookingRequest, TableBookingRequestData } from '@/constants/records/table';
import { isSameId } from '@/constants/serverValues';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsUserAcknowledgedForTableBookingRequest } from '@/store/setters/dineIn';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { bookingForm } from '../rules/bookingForm';
import { queryBooking } from './fetchDineTableRequestStatus';

const tellFailure = (title: string, { error }: ApiResult) =>
  showAppAlert({ title, message: error?.data?.message ?? label('TABLE_BOOKING_ERROR', 'TABLE_BOOKING_ERROR') });

/** A lost answer may have been a yes: then the booking itself tells. */
const isDone = async (result: ApiResult, isAsWished: (booking: TableBookingRequestData | null) => boolean) => {
  if (result.success || !isSilence(result)) return result.success;
  const booking = await queryBooking();
  return booking !== undefined && isAsWished(booking);
};

const isFor =
  ({ outlet_id, ...wishes }: TableBookingRequest) =>
  (booking: TableBookingRequestData | null) =>
    booking !== null &&
    booking.status !== DINE_IN_REQUEST_REJECTED_STATUS &&
    isSameId(booking.outlet_id, outlet_id ?? booking.outlet_id) &&
    Object.entries(bookingForm(booking)).every(([field, value]) => value === wishes[field as keyof TableBookingForm]);

/** The next visit shows it until the server has answered, and a change starts from it. */
const keepBooking = (tableBookingStatus: TableBookingRequestData | null) =>
  actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE', { tableBookingStatus });

/** Resolves to whether the restaurant has the request. */
const submit =
  (
    form: TableBookingForm,
    send: (request: TableBookingRequest) => Promise<ApiResult>,
    failureTitle: () => string,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('SUBMIT_TABLE_BOOKING_REQUEST_START'));
    const { selectedOutletForDineInTableBookingRequest: outlet, tableBookingRequestData } = getState().applicationState;
    const request: TableBookingRequest = {
      ...form,
      device_id: selectUserDeviceId(getState()),
      outlet_id: outlet?.outlet_id ?? tableBookingRequestData?.outlet_id,
    };
    const result = await send(request);
    const isBooked = await isDone(result, isFor(request));
    if (isBooked) {
      // The decision on the new request is news again.
      dispatch(setIsUserAcknowledgedForTableBookingRequest(false));
      dispatch(actionDispatcher('SUBMIT_TABLE_BOOKING_REQUEST_COMPLETE'));
      dispatch(keepBooking({ ...form, outlet_id: request.outlet_id ?? '', status: 'pending' }));
    } else {
      dispatch(actionDispatcher('SUBMIT_TABLE_BOOKING_REQUEST_ERROR'));
      tellFailure(failureTitle(), result);
    }
    return isBooked;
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
  dispatch(actionDispatcher('DELETE_TABLE_BOOKING_REQUEST_START'));
  const data = { device_id: selectUserDeviceId(getState()) };
  const result = await appDeleteRequest(ApiEndpoints.delete_table_booking_request(), { data });
  const isGone = await isDone(result, (booking) => booking === null);
  if (isGone) {
    dispatch(actionDispatcher('DELETE_TABLE_BOOKING_REQUEST_COMPLETE'));
    dispatch(keepBooking(null));
  } else {
    dispatch(actionDispatcher('DELETE_TABLE_BOOKING_REQUEST_ERROR'));
    tellFailure(label('booking_request_delete_error', 'table booking'), result);
  }
  return isGone;
};
