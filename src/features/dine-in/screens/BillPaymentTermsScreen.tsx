import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const BillPaymentTermsScreen = ComesLaterScreen;
