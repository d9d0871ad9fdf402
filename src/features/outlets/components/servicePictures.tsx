import type { OrderingModeKey } from '@/constants/records/outlet';
import { type Drawing, icon } from '@/ui/icons/icon';
import { solidBag, solidCutlery, solidMoped } from '@/ui/icons/drawings';

/** White on the dark panel. */
const picture = (drawing: Drawing) => icon<never>(drawing, 'white', [48, 48]);

/** What stands for each ordering mode. */
export const servicePictures: Record<OrderingModeKey, ReturnType<typeof picture>> = {
  delivery: picture(solidMoped),
  takeaway: picture(solidBag),
  dine_in: picture(solidCutlery),
};
