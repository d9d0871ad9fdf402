import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const OffersTabScreen = ComesLaterScreen;
