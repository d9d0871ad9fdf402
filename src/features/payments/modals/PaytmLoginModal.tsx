import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const PaytmLoginModal = ComesLaterModal;
