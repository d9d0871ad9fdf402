import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectOutletId, selectSelectedModeKey } from '@/store/slices/applicationState';
import type { ModalProps } from '@/ui/layout/modalProps';

/**
 * The dish on the open sheet. Closes the sheet if the outlet or ordering mode changes, for example through a link to a
 * table, because the dish may have another price there.
 */
export const useSheetItem = ({ isVisible, onClose }: ModalProps) => {
  const outletAndMode = useAppSelector((state) => `${selectOutletId(state)} ${selectSelectedModeKey(state)}`);
  const closeIfOpen = useEffectEvent(() => {
    if (isVisible) onClose();
  });
  // The clean-up runs when the outlet or the mode has changed.
  useEffect(() => () => closeIfOpen(), [outletAndMode]);
  return useAppSelector((state) => state.uiModalsState.selectedCutomizationItem);
};
