import type { OrderingModeKey } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectOrderingModeTabs, selectSelectedModeKey } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { bannersOf } from '../rules/bannersOf';

/** Shows the banners for an ordering mode, by default the selected one, without loading them again. */
export const filterOrderingModeWiseBanners =
  ({ selectedDeliveryConfig }: { selectedDeliveryConfig?: OrderingModeKey } = {}): AppThunk =>
  (dispatch, getState) => {
    const mode = selectOrderingModeTabs(getState())[selectedDeliveryConfig ?? selectSelectedModeKey(getState())];
    const banners = bannersOf(getState().offersBannersState.outletBanners ?? [], mode);
    dispatch(actionDispatcher('FETCH_BANNER_LIST_COMPLETE', banners));
  };
