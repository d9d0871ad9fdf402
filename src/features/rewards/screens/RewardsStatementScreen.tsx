import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const RewardsStatementScreen = ComesLaterScreen;
