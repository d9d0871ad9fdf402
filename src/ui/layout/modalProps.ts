/** Every sheet and modal gets these from the component that opens it. */
export interface ModalProps {
  isVisible: boolean;
  onClose: () => void;
}
