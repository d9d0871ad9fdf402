/** What every sheet and modal is given by the place that opens it. */
export interface ModalProps {
  isVisible: boolean;
  onClose: () => void;
}
