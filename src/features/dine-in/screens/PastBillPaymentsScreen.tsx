import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const PastBillPaymentsScreen = ComesLaterScreen;
