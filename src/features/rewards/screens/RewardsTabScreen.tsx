import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const RewardsTabScreen = ComesLaterScreen;
