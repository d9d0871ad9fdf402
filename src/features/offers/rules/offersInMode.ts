import { isSameId } from '@/constants/serverValues';
import { partition } from 'es-toolkit/array/partition';
import type { OutletOffer } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { selectOrderingModeTabs, selectSelectedOrderingMode } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { isExhausted } from './usage';

/** The mode whose offers are shown first. The tab that only pays bills has none: the first other one stands in. */
export const selectOfferModeId = (state: RootState) => {
  const tab = selectSelectedOrderingMode(state);
  return (tab?.isStatic ? Object.values(selectOrderingModeTabs(state)).find(({ isStatic }) => !isStatic) : tab)
    ?.orderingModeId;
};

type ModeId = ServerId | null | undefined;

/** Offers and banners name the ordering modes in which they are shown. */
export const isForMode =
  (modeId: ModeId) =>
  ({ ordering_modes }: Pick<OutletOffer, 'ordering_modes'>) =>
    modeId != null && ordering_modes?.some(({ restaurant_ordering_mode_id: id }) => isSameId(id, modeId));

/** The offers of an ordering mode as they are listed: what is used up comes last, or not at all. */
export const offersInMode = (offers: OutletOffer[], modeId: ModeId): OutletOffer[] => {
  const [exhausted, usable] = partition(offers.filter(isForMode(modeId)), isExhausted);
  return [...usable, ...exhausted.filter(({ hide_on_exhaustion }) => !hide_on_exhaustion)];
};
