import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const CartChargesModal = ComesLaterModal;
