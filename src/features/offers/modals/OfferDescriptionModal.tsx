import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const OfferDescriptionModal = ComesLaterModal;
