import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const DetailScreen = ComesLaterScreen;
