import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const DiscountAppliedPopUp = ComesLaterModal;
