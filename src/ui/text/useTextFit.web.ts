import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { UseTextFit } from './useTextFit.types';
import { whenDrawn } from './whenDrawn.web';

/** Browsers report no lines, but how high the whole text is. */
export const useTextFit: UseTextFit = (onFit) => {
  const area = useRef<HTMLElement>(null);
  const tell = useEffectEvent((text: HTMLElement) => onFit(text.scrollHeight > text.clientHeight + 2));
  useLayoutEffect(() => {
    const text = area.current;
    return text ? whenDrawn(text, () => tell(text)) : undefined;
  }, []);
  return { ref: area } as object;
};
