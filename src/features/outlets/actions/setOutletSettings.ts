import { fetchMembershipData } from '@/features/account/actions/fetchMembershipData';
import { checkIsInProcessCartIdProcessed } from '@/features/cart/actions/checkIsInProcessCartIdProcessed';
import { validateAddress } from '@/features/location/actions/validateAddress';
import { fetchOffersCount } from '@/features/offers/actions/fetchOffersCount';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectDeliveryAddress } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { applyOutletSettings, type OutletSettingsOptions } from './applyOutletSettings';

/**
 * Selects the outlet and loads what depends on it, except for home's content. Resolves once the cart may be sent.
 * A cart that has already become an order is emptied first, so that it can't be paid twice.
 */
export const setOutletSettings =
  (options: OutletSettingsOptions): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { outlet } = options;
    dispatch(applyOutletSettings(options));
    dispatch(actionDispatcher('FETCH_UP_SELLING_ITEM_LIST_COMPLETE', []));
    const deliveryAddress = selectDeliveryAddress(getState());
    if (deliveryAddress) void dispatch(validateAddress({ deliveryAddress, outletId: outlet.outlet_id }));
    void dispatch(fetchMembershipData());
    void dispatch(fetchOffersCount());
    await dispatch(checkIsInProcessCartIdProcessed({ outlet }));
  };
