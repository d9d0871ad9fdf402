import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

const STEP = 0.05;

/** Browsers cut what is too long for its lines. This makes its letters smaller, as phones do. */
export const FittingText = ({ minimumFontScale = STEP, ...text }: TextProps) => {
  const area = useRef<ComponentRef<typeof Text>>(null);
  const { fontSize = 14 } = StyleSheet.flatten(text.style) ?? {};

  useLayoutEffect(() => {
    const element = area.current as unknown as HTMLElement;
    const isCut = () =>
      text.numberOfLines === 1
        ? element.scrollWidth > element.clientWidth
        : element.scrollHeight > element.clientHeight + 2;
    const fit = () => {
      let scale = 1;
      do element.style.fontSize = `${fontSize * scale}px`;
      while (isCut() && (scale -= STEP) >= minimumFontScale);
    };
    if (element.clientWidth > 0) return fit();

    // On a covered screen nothing has a size.
    const uncovering = new ResizeObserver(() => {
      if (element.clientWidth === 0) return;
      uncovering.disconnect();
      fit();
    });
    uncovering.observe(element);
    return () => uncovering.disconnect();
  });

  return <Text {...text} ref={area} />;
};
