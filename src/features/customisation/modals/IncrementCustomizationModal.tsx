import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const IncrementCustomizationModal = ComesLaterModal;
