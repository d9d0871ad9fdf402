import { isSilence } from '@/api/answers';
import { type ApiResult, appGetRequest } from '@/api/client';
import { currentReply } from '@/api/currentReply';
import { ApiEndpoints } from '@/api/endpoints';
import { shareRun } from '@/api/shareRun';
import { DINE_IN_REQUEST_APPROVED_STATUS, DINE_IN_REQUEST_REJECTED_STATUS } from '@/constants/appConstants';
import type { TableBookingRequestData } from '@/constants/records/table';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsUserAcknowledgedForTableBookingRequest } from '@/store/setters/dineIn';
import { selectAuthToken } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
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

type Reply = ApiResult<{ outlet_table_request?: TableBookingRequestData | null }>;

const ask = (): Promise<Reply> => appGetRequest(ApiEndpoints.get_table_booking_requests_status());

const bookingIn = ({ success, data }: Reply) => {
  const booking = data?.outlet_table_request;
  // Where there is none, an empty list may stand for it.
  if (success) return booking?.status ? booking : null;
};

/** The guest's booking as the server has it; undefined when it does not say. */
export const queryBooking = async (): Promise<TableBookingRequestData | null | undefined> => bookingIn(await ask());

/** What was asked for another guest, or before a table was booked, changed or cancelled, says nothing of that. */
const selectGuestAndBooking = (state: RootState) =>
  `${selectAuthToken(state)} ${JSON.stringify(state.applicationState.tableBookingRequestData)}`;

const askForRequest = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_START'));
  const askForGuest = async () => (selectAuthToken(getState()) ? ask() : undefined);
  const reply = await currentReply(getState, askForGuest, selectGuestAndBooking);
  // Silence does not end a booking: whoever has just made it would make another one.
  const known = getState().applicationState.tableBookingRequestData;
  // Who is not logged in has none.
  const request = (reply && (isSilence(reply) ? known : bookingIn(reply))) ?? null;
  dispatch(announceDecision(request?.status));
  const tableBookingStatus = request?.status === DINE_IN_REQUEST_REJECTED_STATUS ? null : request;
  dispatch(actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE', { tableBookingStatus }));
  return reply?.success ?? true;
};

const request = shareRun<boolean>();

/**
 * Gets the guest's booking. One that was turned down is none any more. Login and booking screen may ask at the same
 * time: the guest hears of a decision once. Resolves to whether the server has answered.
 */
export const fetchDineTableRequestStatus = (): AppThunk<Promise<boolean>> => (dispatch) =>
  request.join(() => dispatch(askForRequest()));
