import { isSilence } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { ApiResult } from '@/api/results';
import { retryIfOutdated } from '@/api/retryIfOutdated';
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

const decisionTexts = (status: TableBookingRequestData['status'] | undefined) => {
  if (status === DINE_IN_REQUEST_APPROVED_STATUS) {
    return {
      title: label('booking_request', 'booking request approved'),
      message: label('booking_request_approved', 'Your table Booking request is approved.'),
    };
  }
  if (status === DINE_IN_REQUEST_REJECTED_STATUS) {
    return {
      title: label('booking_request_rejected', 'booking request rejected'),
      message: label('booking_request_rejected_message', 'Your table Booking request is rejected.'),
    };
  }
  return undefined;
};

/** Shows the restaurant's decision, unless the guest has already pressed OK. */
const announceDecision =
  (status: TableBookingRequestData['status'] | undefined): AppThunk =>
  (dispatch, getState) => {
    const texts = decisionTexts(status);
    if (!texts || getState().applicationState.isUserAcknowledgedForTableBookingRequest) return;
    showAppAlert({ ...texts, onPressOk: () => dispatch(setIsUserAcknowledgedForTableBookingRequest(true)) });
  };

type Reply = ApiResult<{ outlet_table_request?: TableBookingRequestData | null }>;

export const queryBooking = (): Promise<Reply> => appGetRequest(ApiEndpoints.get_table_booking_requests_status());

/** Returns `null` if the guest has no booking. The server may then send an empty list. */
export const bookingIn = ({ data }: Reply) => (data?.outlet_table_request?.status ? data.outlet_table_request : null);

const selectGuestAndBooking = (state: RootState) =>
  `${selectAuthToken(state)} ${JSON.stringify(state.applicationState.tableBookingRequestData)}`;

/** Stores the guest's booking, and ends the loading state. */
export const storeBooking = (tableBookingStatus: TableBookingRequestData | null) =>
  actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE', { tableBookingStatus });

const loadBooking = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_START'));
  const queryIfLoggedIn = async () => (selectAuthToken(getState()) ? queryBooking() : undefined);
  // Repeats the request if the guest logs in or out, or changes their booking, before the response arrives.
  const reply = await retryIfOutdated(getState, queryIfLoggedIn, selectGuestAndBooking);
  if (!reply) {
    // Guests who aren't logged in have no booking.
    dispatch(storeBooking(null));
    return true;
  }
  // If the server doesn't answer, keep the known booking, so that the guest doesn't book again.
  const booking = isSilence(reply) ? getState().applicationState.tableBookingRequestData : bookingIn(reply);
  dispatch(announceDecision(booking?.status));
  dispatch(storeBooking(booking?.status === DINE_IN_REQUEST_REJECTED_STATUS ? null : booking));
  return reply.success;
};

const sharedLoad = shareRun<boolean>();

/**
 * Fetches the guest's booking and shows the restaurant's decision. A rejected booking is removed. Simultaneous calls
 * share one request, so that the decision appears only once. Resolves to false if the request failed.
 */
export const fetchDineTableRequestStatus = (): AppThunk<Promise<boolean>> => (dispatch) =>
  sharedLoad.join(() => dispatch(loadBooking()));
