import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const PastOrders = ComesLaterScreen;
