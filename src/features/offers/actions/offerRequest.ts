import type { ApiFailure } from '@/api/client';
import type { ServerCart } from '@/constants/records/cart';
import type { Outlet } from '@/constants/records/outlet';
import { applyOutletSettings } from '@/features/outlets/actions/applyOutletSettings';
import { updateDataOnTabChange } from '@/features/outlets/actions/updateDataOnTabChange';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { ActionTypes } from '@/store/actionTypes';
import { toggleCartUpdateModal } from '@/store/setters/modals';
import { selectOutletId, selectSelectedModeKey } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

/** The cart at its new price, as the server answers when an offer comes or goes. */
export interface OfferReply {
  cart?: ServerCart | null;
  outlet?: Outlet | null;
}

/** What the server reads beside the offer. */
export const offerBodyOf = ({ cartState, locationState }: RootState) => ({
  use_reward_points: cartState.useRewardsPointsForCart,
  longitude: locationState.userLatLong?.longitude ?? null,
  latitude: locationState.userLatLong?.latitude ?? null,
});

export const freeCart = () => toggleCartUpdateModal({ isVisible: false, itemIdToUpdate: '' });

/** Hours and charges come with the cart. The mode stays, unless the outlet has just given it up. */
export const followOutlet =
  (outlet: Outlet | null | undefined): AppThunk =>
  (dispatch, getState) => {
    if (!outlet?.ordering_modes || outlet.outlet_id !== selectOutletId(getState())) return;
    const isOtherMode = dispatch(applyOutletSettings({ outlet, doNotUpdateSelectedOrderingMode: true }));
    const newRestaurantOrderingMode = selectSelectedModeKey(getState());
    if (isOtherMode) void dispatch(updateDataOnTabChange({ newRestaurantOrderingMode }));
  };

/** Says why an offer could not be applied or removed. Without a reason from the server it is the general one. */
export const tellOfferError =
  (failure?: ApiFailure): AppThunk =>
  (dispatch) => {
    const { message, errors } = failure?.error?.data ?? {};
    if (errors && 'rider_unavailable' in errors) dispatch(actionDispatcher(ActionTypes.IS_RIDER_UNAVAILABLE, true));
    const texts = [message, ...Object.values(errors ?? {}).flat()].filter(Boolean);
    showAppAlert({
      title: label('apply_offer', 'offer'),
      message: texts.length > 0 ? texts.join(',') : label('apply_offer_error'),
      onPressOk: () => dispatch(freeCart()),
    });
  };
