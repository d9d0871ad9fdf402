import { comesLater } from '@/shell/comesLater';

export const showOrderRatingModal = comesLater(undefined);
