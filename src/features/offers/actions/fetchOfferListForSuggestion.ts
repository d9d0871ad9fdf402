import { appPostQuery } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { newestRun } from '@/api/newestRun';
import type { CartItems } from '@/constants/records/cart';
import type { SuggestedOffer } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { ensureDeviceId } from '@/features/account/actions/ensureDeviceId';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

interface Query {
  updatedcartItems: CartItems;
  /** Missing if the outlet only takes bill payments. */
  orderingModeId?: number | null;
  outletId: number;
  userDeviceId: number | null;
  categoryIds?: ServerId[];
}

const startRun = newestRun();

/**
 * Loads the offers that the cart qualifies for, or could with more dishes. If that fails, keeps the old ones and
 * resolves to false.
 */
export const fetchOfferListForSuggestion =
  ({ updatedcartItems, orderingModeId, outletId, userDeviceId, categoryIds }: Query): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isNewest = startRun();
    const device_id = userDeviceId ?? (await dispatch(ensureDeviceId()));
    // Registering the phone can take a while. If there were more calls in the meantime, only the latest one continues.
    if (!device_id || !isNewest()) return false;
    const { success, data } = await appPostQuery<{ offers?: SuggestedOffer[] }>(
      ApiEndpoints.offer_suggestion_list(outletId),
      {
        device_id,
        outlet_id: outletId,
        category_ids: categoryIds ?? '',
        items: updatedcartItems,
        use_reward_points: false,
        pickup_time: '',
        customer_address_id: null,
        ordering_mode_id: orderingModeId,
        special_instructions: '',
        longitude: '',
        latitude: '',
      },
      null,
    );
    if (success && isNewest()) dispatch(actionDispatcher('FETCH_SUGGESTED_OFFERS_LIST_COMPLETE', data.offers ?? []));
    return success;
  };
