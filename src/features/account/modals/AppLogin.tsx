import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const AppLogin = ComesLaterModal;
