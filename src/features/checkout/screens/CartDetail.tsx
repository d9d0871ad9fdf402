import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const CartDetail = ComesLaterScreen;
