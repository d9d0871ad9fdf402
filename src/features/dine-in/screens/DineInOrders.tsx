import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const DineInOrders = ComesLaterScreen;
