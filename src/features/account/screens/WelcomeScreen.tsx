import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const WelcomeScreen = ComesLaterScreen;
