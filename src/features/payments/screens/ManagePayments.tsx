import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const ManagePayments = ComesLaterScreen;
