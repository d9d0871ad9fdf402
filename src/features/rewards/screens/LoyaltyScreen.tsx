import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const LoyaltyScreen = ComesLaterScreen;
