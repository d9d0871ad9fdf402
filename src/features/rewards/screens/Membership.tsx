import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const Membership = ComesLaterScreen;
