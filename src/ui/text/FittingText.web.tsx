import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';
import { whenDrawn } from './whenDrawn.web';

const STEP = 0.05;

/** Browsers cut off text that is too long. This shrinks it until it fits, as phones do. */
export const FittingText = ({ minimumFontScale = STEP, ...text }: TextProps) => {
  const area = useRef<ComponentRef<typeof Text>>(null);
  const { fontSize = 14 } = StyleSheet.flatten(text.style) ?? {};

  useLayoutEffect(() => {
    const element = area.current as unknown as HTMLElement;
    const isCut = () =>
      text.numberOfLines === 1
        ? element.scrollWidth > element.clientWidth
        : element.scrollHeight > element.clientHeight + 2;
    return whenDrawn(element, () => {
      element.style.fontSize = `${fontSize}px`;
      for (let scale = 1 - STEP; isCut() && scale >= minimumFontScale; scale -= STEP) {
        element.style.fontSize = `${fontSize * scale}px`;
      }
      // Browsers report widths in whole pixels, so text that seems to fit could still get an ellipsis.
      element.style.textOverflow = isCut() ? '' : 'clip';
    });
  });

  return <Text {...text} ref={area} />;
};
