import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const OrderPlaced = ComesLaterScreen;
