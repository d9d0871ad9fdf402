import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const CustomizeModel = ComesLaterModal;
