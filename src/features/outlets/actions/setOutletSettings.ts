import { fetchMembershipData } from '@/features/account/actions/fetchMembershipData';
import { checkIsInProcessCartIdProcessed } from '@/features/cart/actions/checkIsInProcessCartIdProcessed';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import type { AppThunk } from '@/store/thunk';
import { applyOutletSettings, type OutletSettingsOptions } from './applyOutletSettings';

/**
 * Applies the outlet that the guest moves to and, if asked, has their cart priced there. Resolves when that is done. A
 * cart that has become an order meanwhile is emptied first: sent again, it could be paid twice.
 */
export const setOutletSettings =
  ({ isCartSent, ...options }: OutletSettingsOptions & { isCartSent: boolean }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(applyOutletSettings(options));
    void dispatch(fetchMembershipData());
    await dispatch(checkIsInProcessCartIdProcessed({ outlet: options.outlet }));
    if (isCartSent) await dispatch(sendLocalCartToServer());
  };
