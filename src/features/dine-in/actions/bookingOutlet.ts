import type { Outlet } from '@/constants/records/outlet';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { fetchWholeOutletList } from '@/features/outlets/actions/fetchWholeOutletList';
import { setOutletForDineInTableBookingRequest } from '@/store/setters/dineIn';
import { selectOutletId, selectOutletList, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

export const getOutlet = (outletList: Outlet[], outletId: ServerId | undefined) =>
  outletList.find(({ outlet_id }) => isSameId(outlet_id, outletId));

/**
 * Selects the outlet of the guest's booking or, without a booking, the one where they order. Selects none until the
 * booking's outlet has loaded, because saving the form with another one would move the booking there.
 */
export const setSelectedOutletForDineInTableBooking = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const bookedId = getState().applicationState.tableBookingRequestData?.outlet_id;
  if (!bookedId) {
    dispatch(setOutletForDineInTableBookingRequest(selectSelectedOutlet(getState())));
    return;
  }
  const findBooked = () => getOutlet(selectOutletList(getState()), bookedId) ?? null;
  dispatch(setOutletForDineInTableBookingRequest(findBooked()));
  if (findBooked()) return;
  await dispatch(fetchWholeOutletList());
  dispatch(setOutletForDineInTableBookingRequest(findBooked()));
};

/** Selects the booking's outlet if the booking loads late, unless the guest has already chosen another outlet. */
export const applyBookedOutlet = (): AppThunk => (dispatch, getState) => {
  const { selectedOutletForDineInTableBookingRequest: outlet } = getState().applicationState;
  if (isSameId(outlet?.outlet_id, selectOutletId(getState()))) void dispatch(setSelectedOutletForDineInTableBooking());
};
