import type { ServerId } from '@/constants/records/values';
import { comesLater } from '@/shell/comesLater';

/** The second argument: look in the whole menu, hidden categories too. */
export const setActiveCategoryId = comesLater<[ServerId | null, boolean?]>(undefined);
