import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectOutletId, selectSelectedModeKey } from '@/store/slices/applicationState';
import type { ModalProps } from '@/ui/layout/modalProps';

/**
 * The dish on a sheet, as it is sold where the guest found it. A link to a table, or a late answer, may take the app to
 * another outlet or ordering mode meanwhile: the sheet goes then, since its dish may cost something else there.
 */
export const useSheetItem = ({ isVisible, onClose }: ModalProps) => {
  const place = useAppSelector((state) => `${selectOutletId(state)} ${selectSelectedModeKey(state)}`);
  const leave = useEffectEvent(() => {
    if (isVisible) onClose();
  });
  useEffect(() => () => leave(), [place]);
  return useAppSelector((state) => state.uiModalsState.selectedCutomizationItem);
};
