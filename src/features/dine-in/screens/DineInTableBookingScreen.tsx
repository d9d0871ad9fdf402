import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const DineInTableBookingScreen = ComesLaterScreen;
