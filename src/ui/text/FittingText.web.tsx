import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';
import { whenDrawn } from './whenDrawn.web';

/** How much smaller each attempt is, as a share of the full size. */
const STEP = 0.05;

/** Browsers cut off text that is too long. This shrinks it until it fits, as phones do. */
export const FittingText = ({ minimumFontScale = STEP, ...text }: TextProps) => {
  const textRef = useRef<ComponentRef<typeof Text>>(null);
  const { fontSize = 14 } = StyleSheet.flatten(text.style) ?? {};

  // Runs after each render, because the text or its style may have changed.
  useLayoutEffect(() => {
    const element = textRef.current as unknown as HTMLElement;
    const isCut = () => {
      if (text.numberOfLines === 1) return element.scrollWidth > element.clientWidth;
      // Letters may reach up to 2 pixels below the last line.
      return element.scrollHeight > element.clientHeight + 2;
    };
    return whenDrawn(element, () => {
      element.style.fontSize = `${fontSize}px`;
      for (let scale = 1 - STEP; isCut() && scale >= minimumFontScale; scale -= STEP) {
        element.style.fontSize = `${fontSize * scale}px`;
      }
      // Browsers report widths in whole pixels, so text that seems to fit could still get an ellipsis.
      element.style.textOverflow = isCut() ? '' : 'clip';
    });
  });

  return <Text {...text} ref={textRef} />;
};
