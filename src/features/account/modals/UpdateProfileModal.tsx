import { useLabel } from '@/shell/label';
import type { ModalProps } from '@/ui/layout/modalProps';
import { FormSheet } from '../components/forms/FormSheet';
import { UpdateProfile } from '../components/forms/UpdateProfile';

export const UpdateProfileModal = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  return (
    <FormSheet isVisible={isVisible} onClose={onClose} title={label('edit_account', 'Edit Account')}>
      <UpdateProfile handleFooterButtonNavigation={onClose} />
    </FormSheet>
  );
};
