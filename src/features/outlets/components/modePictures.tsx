import type { OrderingModeKey } from '@/constants/records/outlet';
import { solidBag, solidCutlery, solidMoped } from '@/ui/icons/drawings';
import { type Drawing, icon, withMargin } from '@/ui/icons/icon';

/** White icons of the ordering modes, for dark backgrounds. */
export const modePictures = (size: number) => {
  const picture = (drawing: Drawing) => icon<never>(withMargin(drawing), 'white', [size, size]);
  return {
    delivery: picture(solidMoped),
    takeaway: picture(solidBag),
    dine_in: picture(solidCutlery),
  } satisfies Record<OrderingModeKey, unknown>;
};
