import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectOutletId, selectSelectedModeKey } from '@/store/slices/applicationState';
import type { ModalProps } from '@/ui/layout/modalProps';

/**
 * Closes a dish's sheet if the ordering mode or the outlet changes, for example through a link to a table, because the
 * dish's price may have changed as well.
 */
export const useCloseOnModeChange = ({ isVisible, onClose }: ModalProps) => {
  const outletAndMode = useAppSelector((state) => `${selectOutletId(state)} ${selectSelectedModeKey(state)}`);
  const closeIfOpen = useEffectEvent(() => {
    if (isVisible) onClose();
  });
  // The clean-up runs when the outlet or the mode has changed.
  useEffect(() => () => closeIfOpen(), [outletAndMode]);
};
