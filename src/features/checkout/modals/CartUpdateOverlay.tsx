import type { ModalProps } from '@/ui/layout/modalProps';

export const CartUpdateOverlay = (_: ModalProps) => null;
