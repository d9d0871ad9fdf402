import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const DineInTableNumberModal = ComesLaterModal;
