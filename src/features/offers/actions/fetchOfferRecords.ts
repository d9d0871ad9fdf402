import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OfferPlace, OutletOffer } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { offersInMode, selectOfferModeId } from '../rules/offersInMode';

interface Question {
  display_settings: OfferPlace;
  membership_id?: ServerId;
}

/** The offers of an outlet: all of them, and those of the ordering mode. None when the guest has gone elsewhere since. */
export const fetchOfferRecords =
  (outletId: number, question: Question): AppThunk<Promise<{ all: OutletOffer[]; inMode: OutletOffer[] }>> =>
  async (_, getState) => {
    const { data } = await appGetRequest<{ offers?: OutletOffer[] }>(ApiEndpoints.fetch_offer_list(outletId), question);
    const isSameOutlet = selectOutletId(getState()) === outletId;
    const all = (isSameOutlet && data?.offers) || [];
    return { all, inMode: offersInMode(all, selectOfferModeId(getState())) };
  };
