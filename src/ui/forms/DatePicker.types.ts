import type { ModalProps } from '@/ui/layout/modalProps';

export interface DatePickerProps extends ModalProps {
  /** Says what the date is for. */
  label: string;
  /** The day that is selected when the picker opens. */
  date: Date;
  /** Called with the chosen day. The caller has to close the picker. */
  onConfirm: (date: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
}
