import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const FaqDetail = ComesLaterScreen;
