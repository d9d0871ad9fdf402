import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { CustomisationSheet } from '../components/CustomisationSheet';
import { useCloseOnModeChange } from '../components/useCloseOnModeChange';

/** The sheet for choosing variants and add-ons, for a new dish or one that is already in the cart. */
export const CustomizeModel = ({ isVisible, onClose }: ModalProps) => {
  const languageId = useAppSelector(selectLanguageId);
  const item = useAppSelector((state) => state.uiModalsState.selectedCutomizationItem);
  useCloseOnModeChange({ isVisible, onClose });
  return (
    <BottomSheet
      isVisible={isVisible && Boolean(item)}
      onClose={onClose}
      label={item?.translation[languageId]?.title ?? ''}
      testID="customization_modal"
      isScrolling={false}
      isSwipeable
      maxHeight="85%"
      showMs={400}
      hideMs={400}
    >
      {item && <CustomisationSheet item={item} onClose={onClose} />}
    </BottomSheet>
  );
};
