import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const TransactionFailedModal = ComesLaterModal;
