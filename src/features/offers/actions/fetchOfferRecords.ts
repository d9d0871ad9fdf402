import { isSilence } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OfferPlace, OutletOffer } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { selectModeToOrderIn, selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { offersInMode } from '../rules/offersInMode';

interface Question {
  display_settings: OfferPlace;
  membership_id?: ServerId;
}

interface Records {
  all: OutletOffer[];
  inMode: OutletOffer[];
  /** Whether the server has told them. */
  isTold: boolean;
}

/** The offers of an outlet: all of them, and those of the ordering mode. None when the guest has gone elsewhere since. */
export const fetchOfferRecords =
  (outletId: number, question: Question): AppThunk<Promise<Records>> =>
  async (_, getState) => {
    const reply = await appGetRequest<{ offers?: OutletOffer[] }>(ApiEndpoints.fetch_offer_list(outletId), question);
    const isSameOutlet = selectOutletId(getState()) === outletId;
    const all = (isSameOutlet && reply.data?.offers) || [];
    return {
      all,
      inMode: offersInMode(all, selectModeToOrderIn(getState())?.orderingModeId),
      isTold: !isSilence(reply),
    };
  };
