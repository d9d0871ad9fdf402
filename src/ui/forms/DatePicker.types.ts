import type { ModalProps } from '@/ui/layout/modalProps';

export interface DatePickerProps extends ModalProps {
  /** What the date is for. */
  label: string;
  /** The day that it opens on. */
  date: Date;
  /** Takes the chosen day. Close the picker then. */
  onConfirm: (date: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
}
