import type { ModalProps } from '@/ui/layout/modalProps';

export const CreateOrderLoader = (_: ModalProps) => null;
