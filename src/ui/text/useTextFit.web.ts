import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { UseTextFit } from './useTextFit.types';
import { whenDrawn } from './whenDrawn.web';

/** Browsers don't report lines, so this compares the height of the whole text with that of the visible part. */
export const useTextFit: UseTextFit = (onMeasure) => {
  const area = useRef<HTMLElement>(null);
  const measure = useEffectEvent((text: HTMLElement) => onMeasure(text.scrollHeight > text.clientHeight + 2));
  useLayoutEffect(() => {
    const text = area.current;
    return text ? whenDrawn(text, () => measure(text)) : undefined;
  }, []);
  return { ref: area } as object;
};
