import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const Terms = ComesLaterScreen;
