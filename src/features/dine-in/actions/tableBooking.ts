import { type ApiResult, appDeleteRequest, appPostRequest, appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { TableBookingForm, TableBookingRequest } from '@/constants/records/table';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { setIsUserAcknowledgedForTableBookingRequest } from '@/store/setters/dineIn';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

const tellFailure = (title: string, { error }: ApiResult) =>
  showAppAlert({ title, message: error?.data?.message ?? 'TABLE_BOOKING_ERROR' });

/** Resolves to whether the restaurant has the request. */
const submit =
  (
    form: TableBookingForm,
    send: (request: TableBookingRequest) => Promise<ApiResult>,
    failureTitle: () => string,
  ): AppThunk<Promise<boolean>> =>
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
    return result.success;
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
