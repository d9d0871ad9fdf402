import { isSameId } from '@/constants/serverValues';
import { partition } from 'es-toolkit/array/partition';
import type { OutletOffer } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { isExhausted } from './usage';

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
