import { comesLater } from '@/shell/comesLater';
import type { Payloads } from '@/store/state';

export const setOrderIdToBeRated = comesLater<[Payloads['SET_ORDER_ID_FOR_RATING']]>(undefined);
