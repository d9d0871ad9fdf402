import { ModalTitleHeader } from '@/info/components/ModalTitleHeader';
import { useLabel } from '@/shell/label';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { TableBookingForm } from '../components/booking/TableBookingForm';

export const ModifyTableBookingRequestView = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  const title = label('modify_table', 'Modify a table');
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      label={title}
      height="75%"
      header={<ModalTitleHeader title={title} onClose={onClose} closeHitSlop={40} />}
    >
      <TableBookingForm />
    </BottomSheet>
  );
};
