import { useLabel } from '@/shell/label';
import { CentredModal } from '@/ui/layout/CentredModal';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';

/** Stands for the sheets and pop-ups that are not built yet. */
export const ComesLaterModal = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  const title = label('coming_soon', 'Coming soon');
  return (
    <CentredModal isVisible={isVisible} onClose={onClose} label={title} contentStyle={{ padding: 24, gap: 20 }}>
      <AppText role="heading" size={16} type="medium">
        {title}
      </AppText>
      <AppButton title={label('ok', 'OK')} onPress={onClose} />
    </CentredModal>
  );
};
