import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const CouponsList = ComesLaterScreen;
