import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const Offers = ComesLaterScreen;
