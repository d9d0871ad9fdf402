import type { SavedPaymentCard } from '@/constants/records/payment';

export const maskedNumber = ({ last_four_digits }: SavedPaymentCard) => `XXXX - XXXXXXXX - ${last_four_digits ?? ''}`;
