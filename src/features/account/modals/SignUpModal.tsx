import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const SignUpModal = ComesLaterModal;
