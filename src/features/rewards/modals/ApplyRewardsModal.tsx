import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const ApplyRewardsModal = ComesLaterModal;
