import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const PaymentDetail = ComesLaterScreen;
