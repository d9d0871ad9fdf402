import { type ComponentRef, type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { View, type ViewProps } from 'react-native';

/** So soon after a press the next one is meant for the same control. */
const NEXT_PRESS_MS = 2000;
/** Meanwhile the control may scroll away, or its page close. */
const LOOK_AGAIN_MS = 200;

export type ViewRef = RefObject<ComponentRef<typeof View> | null>;

let pressed: ViewRef['current'] = null;
let pressedAt = 0;

/** Holds a control that guests press again and again: nothing that comes to float over its page covers it meanwhile. */
export const KeepUncovered = (props: ViewProps) => {
  const control = useRef<ComponentRef<typeof View>>(null);
  const notePress = () => {
    pressed = control.current;
    pressedAt = performance.now();
    return false;
  };
  return <View ref={control} onStartShouldSetResponderCapture={notePress} {...props} />;
};

const wouldCoverPressed = (top: number) =>
  pressed !== null &&
  performance.now() < pressedAt + NEXT_PRESS_MS &&
  // That of a control which is gone is 0.
  pressed.getBoundingClientRect().bottom > top;

/**
 * How high something that floats at the lower edge of a page may be. It shrinks at once. It grows at once, too, unless a
 * control has just been pressed where it would come to lie.
 */
export const useClearHeight = (floating: ViewRef, wanted: number) => {
  const [height, setHeight] = useState(wanted);
  if (wanted < height) setHeight(wanted);
  useLayoutEffect(() => {
    if (wanted <= height) return;
    let timer: ReturnType<typeof setTimeout>;
    const grow = () => {
      const top = (floating.current?.getBoundingClientRect().top ?? Infinity) - (wanted - height);
      if (wouldCoverPressed(top)) timer = setTimeout(grow, LOOK_AGAIN_MS);
      else setHeight(wanted);
    };
    grow();
    return () => clearTimeout(timer);
  }, [floating, wanted, height]);
  return height;
};
