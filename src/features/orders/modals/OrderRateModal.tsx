import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const OrderRateModal = ComesLaterModal;
