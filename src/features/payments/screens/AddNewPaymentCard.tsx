import { ComesLaterScreen } from '@/shell/ComesLaterScreen';

export const AddNewPaymentCard = ComesLaterScreen;
