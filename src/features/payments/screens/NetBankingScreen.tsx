import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const NetBankingScreen = ComesLaterScreen;
