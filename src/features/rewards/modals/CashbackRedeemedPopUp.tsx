import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const CashbackRedeemedPopUp = ComesLaterModal;
