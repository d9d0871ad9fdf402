import type { Outlet } from '@/constants/records/outlet';
import type { ServerId } from '@/constants/records/values';
import { completeOutletList } from '@/features/outlets/actions/completeOutletList';
import { setOutletForDineInTableBookingRequest } from '@/store/setters/dineIn';
import { selectOutletList, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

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
