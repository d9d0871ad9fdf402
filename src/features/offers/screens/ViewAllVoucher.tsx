import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const ViewAllVoucher = ComesLaterScreen;
