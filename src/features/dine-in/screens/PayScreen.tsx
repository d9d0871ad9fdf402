import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const PayScreen = ComesLaterScreen;
