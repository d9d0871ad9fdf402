import { isSameId } from '@/constants/serverValues';
import { partition } from 'es-toolkit/array/partition';
import type { OutletOffer } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { isExhausted } from './usage';

type ModeId = ServerId | null | undefined;

/** Works for offers and banners, because both list the ordering modes that they are shown in. */
export const isForMode =
  (modeId: ModeId) =>
  ({ ordering_modes }: Pick<OutletOffer, 'ordering_modes'>) =>
    modeId != null && ordering_modes?.some(({ restaurant_ordering_mode_id: id }) => isSameId(id, modeId));

/**
 * Returns the offers for an ordering mode. Those that are used up come last, or are left out if the restaurant hides
 * them.
 */
export const offersInMode = (offers: OutletOffer[], modeId: ModeId): OutletOffer[] => {
  const [exhausted, usable] = partition(offers.filter(isForMode(modeId)), isExhausted);
  return [...usable, ...exhausted.filter(({ hide_on_exhaustion }) => !hide_on_exhaustion)];
};
