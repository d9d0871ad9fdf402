import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const PaymentSuccess = ComesLaterScreen;
