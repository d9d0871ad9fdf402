import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const DecrementCustomizationModal = ComesLaterModal;
