import { isSilence } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OfferDisplaySetting, OutletOffer } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { selectModeToOrderIn, selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { offersInMode } from '../rules/offersInMode';

interface Query {
  display_settings: OfferDisplaySetting;
  membership_id?: ServerId;
}

interface Records {
  all: OutletOffer[];
  inMode: OutletOffer[];
  /** False if the server didn't answer. */
  isAnswered: boolean;
}

/**
 * Returns all offers of an outlet, and those for the selected ordering mode. Both lists are empty if the request fails,
 * or if the guest switches to another outlet in the meantime.
 */
export const queryOutletOffers =
  (outletId: number, query: Query): AppThunk<Promise<Records>> =>
  async (_, getState) => {
    const reply = await appGetRequest<{ offers?: OutletOffer[] }>(ApiEndpoints.fetch_offer_list(outletId), query);
    const isSameOutlet = selectOutletId(getState()) === outletId;
    const all = (isSameOutlet && reply.data?.offers) || [];
    return {
      all,
      inMode: offersInMode(all, selectModeToOrderIn(getState())?.orderingModeId),
      isAnswered: !isSilence(reply),
    };
  };
