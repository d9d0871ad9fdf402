import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const PaymentWebViewModal = ComesLaterModal;
