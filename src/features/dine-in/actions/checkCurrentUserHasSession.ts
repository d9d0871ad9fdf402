import type { DineInSession } from '@/constants/records/table';
import { comesLater } from '@/shell/comesLater';

/** The guest's open session at the selected outlet; none: undefined; false: the server could not be asked. */
export const checkCurrentUserHasSession = comesLater<[], DineInSession | undefined | false>(false);
