import { comesLater } from '@/shell/comesLater';

export const fetchBillPaymentOffers = comesLater(undefined);
