import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const ClubMemberShipPaymentSuccess = ComesLaterScreen;
