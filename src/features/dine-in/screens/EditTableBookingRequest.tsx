import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const EditTableBookingRequest = ComesLaterScreen;
