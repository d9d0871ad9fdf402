import type { Outlet } from '@/constants/records/outlet';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { completeOutletList } from '@/features/outlets/actions/completeOutletList';
import { setOutletForDineInTableBookingRequest } from '@/store/setters/dineIn';
import { selectOutletId, selectOutletList, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

export const getOutlet = (outletList: Outlet[], outletId: ServerId | undefined) =>
  outletList.find(({ outlet_id }) => isSameId(outlet_id, outletId));

/**
 * The outlet of the guest's booking or, without one, that where they order. While the outlet of a booking is not known
 * none is set: any other would move the booking there.
 */
export const setSelectedOutletForDineInTableBooking = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const booked = getState().applicationState.tableBookingRequestData?.outlet_id;
  const find = () => (booked ? getOutlet(selectOutletList(getState()), booked) : selectSelectedOutlet(getState()));
  const set = () => dispatch(setOutletForDineInTableBookingRequest(find() ?? null));
  set();
  if (!booked || find()) return;
  await dispatch(completeOutletList());
  set();
};

/** A booking that is found late brings its outlet along, unless the guest has chosen one meanwhile. */
export const followBookedOutlet = (): AppThunk => (dispatch, getState) => {
  const { selectedOutletForDineInTableBookingRequest: outlet } = getState().applicationState;
  if (isSameId(outlet?.outlet_id, selectOutletId(getState()))) void dispatch(setSelectedOutletForDineInTableBooking());
};
