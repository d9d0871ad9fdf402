import { type ComponentRef, type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { View, type ViewProps } from 'react-native';

/** A press this soon after another one is probably meant for the same control. */
const NEXT_PRESS_MS = 2000;
/** How often to check whether the floating view can grow without covering the control. */
const RECHECK_MS = 200;

export type ViewRef = RefObject<ComponentRef<typeof View> | null>;

let pressedControl: ViewRef['current'] = null;
let pressedAt = 0;

/** Put this around controls that guests press repeatedly, so that views with `useFloatingHeight` don't cover them. */
export const KeepUncovered = (props: ViewProps) => {
  const control = useRef<ComponentRef<typeof View>>(null);
  const rememberPress = () => {
    pressedControl = control.current;
    pressedAt = performance.now();
    return false;
  };
  return <View ref={control} onStartShouldSetResponderCapture={rememberPress} {...props} />;
};

const wouldCoverControl = (top: number) =>
  pressedControl !== null &&
  performance.now() < pressedAt + NEXT_PRESS_MS &&
  // The position of an unmounted control is 0.
  pressedControl.getBoundingClientRect().bottom > top;

/**
 * The height of a view that floats at the lower edge of a page. Follows `wanted`, but doesn't grow over a control while
 * the guest may still be pressing it.
 */
export const useFloatingHeight = (floating: ViewRef, wanted: number) => {
  const [height, setHeight] = useState(wanted);
  if (wanted < height) setHeight(wanted);
  useLayoutEffect(() => {
    if (wanted <= height) return;
    let timer: ReturnType<typeof setTimeout>;
    const grow = () => {
      const top = (floating.current?.getBoundingClientRect().top ?? Infinity) - (wanted - height);
      if (wouldCoverControl(top)) timer = setTimeout(grow, RECHECK_MS);
      else setHeight(wanted);
    };
    grow();
    return () => clearTimeout(timer);
  }, [floating, wanted, height]);
  return height;
};
