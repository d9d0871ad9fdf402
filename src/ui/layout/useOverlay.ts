import { type ReactNode, useId, useLayoutEffect } from 'react';
import { hideKeyboard } from './keyboard';
import { overlayList, type OverlayOptions } from './overlayList';
import { useIsScreenFocused } from './useIsScreenFocused';

/** Shows `content` above the app while `isOpen` is true and the guest is still on the same screen. */
export const useOverlay = (isOpen: boolean, content: ReactNode, { onClose, staysOnTop }: OverlayOptions = {}) => {
  const id = useId();
  const isScreenFocused = useIsScreenFocused();
  const isVisible = isOpen && isScreenFocused;
  useLayoutEffect(() => {
    if (isVisible) hideKeyboard();
  }, [isVisible]);
  useLayoutEffect(() => {
    if (isVisible) overlayList.show(id, content, { onClose, staysOnTop });
    else overlayList.hide(id);
  }, [id, isVisible, content, onClose, staysOnTop]);
  useLayoutEffect(() => () => overlayList.remove(id), [id]);
};
