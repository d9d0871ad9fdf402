import { use, useEffect, useRef } from 'react';
import { OverlayContext } from '@/ui/layout/OverlayHost';

/** To ask after a long wait: whether the sheet around it is still open or, outside a sheet, the screen still there. */
export const useIsOpen = () => {
  const { isOpen } = use(OverlayContext);
  const latest = useRef(false);
  useEffect(() => {
    latest.current = isOpen;
    return () => void (latest.current = false);
  }, [isOpen]);
  return () => latest.current;
};
