import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { UseTextFit } from './useTextFit.types';
import { whenDrawn } from './whenDrawn.web';

/** Browsers don't report lines, so this compares the height of the whole text with that of the visible part. */
export const useTextFit: UseTextFit = (onMeasure) => {
  const textRef = useRef<HTMLElement>(null);
  // Letters may reach up to 2 pixels below the last line.
  const measure = useEffectEvent((text: HTMLElement) => onMeasure(text.scrollHeight > text.clientHeight + 2));
  useLayoutEffect(() => {
    const text = textRef.current;
    return text ? whenDrawn(text, () => measure(text)) : undefined;
  }, []);
  return { ref: textRef } as object;
};
