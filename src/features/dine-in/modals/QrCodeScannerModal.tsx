import { ComesLaterModal } from '@/shell/ComesLaterModal';

export const QrCodeScannerModal = ComesLaterModal;
