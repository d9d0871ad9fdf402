import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const RewardsFaqListScreen = ComesLaterScreen;
