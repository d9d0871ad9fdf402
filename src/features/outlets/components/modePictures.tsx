import type { OrderingModeKey } from '@/constants/records/outlet';
import { solidBag, solidCutlery, solidMoped } from '@/ui/icons/drawings';
import { type Drawing, icon, withMargin } from '@/ui/icons/icon';

/** What stands for each ordering mode, in white: it lies on dark grounds. */
export const modePictures = (size: number) => {
  const picture = (drawing: Drawing) => icon<never>(withMargin(drawing), 'white', [size, size]);
  return {
    delivery: picture(solidMoped),
    takeaway: picture(solidBag),
    dine_in: picture(solidCutlery),
  } satisfies Record<OrderingModeKey, unknown>;
};
