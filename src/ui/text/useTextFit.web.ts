import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { UseTextFit } from './useTextFit.types';

/** Browsers report no lines, but how high the whole text is. */
export const useTextFit: UseTextFit = (onFit) => {
  const area = useRef<HTMLElement>(null);
  const tell = useEffectEvent(() => {
    if (area.current) onFit(area.current.scrollHeight > area.current.clientHeight + 2);
  });
  useLayoutEffect(() => tell(), []);
  return { ref: area } as object;
};
