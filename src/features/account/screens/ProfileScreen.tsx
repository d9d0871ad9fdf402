import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const ProfileScreen = ComesLaterScreen;
