import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const AccountDeletionModal = ComesLaterModal;
