import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const BillPaymentScreen = ComesLaterScreen;
