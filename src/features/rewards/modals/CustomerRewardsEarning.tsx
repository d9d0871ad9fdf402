import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const CustomerRewardsEarning = ComesLaterModal;
