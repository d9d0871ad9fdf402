import { comesLater } from '@/shell/comesLater';

export const checkHasDineInOrderOnOutletSelection = comesLater(undefined);
