import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const ModifyTableBookingRequestView = ComesLaterModal;
