import { appPostQuestion } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { newestRun } from '@/api/newestRun';
import type { CartItems } from '@/constants/records/cart';
import type { SuggestedOffer } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { ensureDeviceId } from '@/features/account/actions/ensureDeviceId';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';

interface Question {
  updatedcartItems: CartItems;
  /** None in the tab that only pays bills. */
  orderingModeId?: number | null;
  outletId: number;
  userDeviceId: number | null;
  categoryIds?: ServerId[];
}

const startRun = newestRun();

/** Asks which offers the cart could have. False when the server refused: then the last ones stay. */
export const fetchOfferListForSuggestion =
  ({ updatedcartItems, orderingModeId, outletId, userDeviceId, categoryIds }: Question): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isNewest = startRun();
    const device_id = userDeviceId ?? (await dispatch(ensureDeviceId()));
    // Of all who have waited for the phone to be registered, the last one asks.
    if (!device_id || !isNewest()) return false;
    const { success, data } = await appPostQuestion<{ offers?: SuggestedOffer[] }>(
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
