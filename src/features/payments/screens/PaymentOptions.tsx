import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const PaymentOptions = ComesLaterScreen;
