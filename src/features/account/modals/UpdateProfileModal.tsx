import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const UpdateProfileModal = ComesLaterModal;
