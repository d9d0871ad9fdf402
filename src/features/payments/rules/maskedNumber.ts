import type { SavedPaymentCard } from '@/constants/records/payment';

/** How a saved card is called. */
export const maskedNumber = ({ last_four_digits }: SavedPaymentCard) => `XXXX - XXXXXXXX - ${last_four_digits ?? ''}`;
