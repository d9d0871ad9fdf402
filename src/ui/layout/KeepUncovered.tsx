import { type ComponentRef, type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { View, type ViewProps } from 'react-native';

/** A press this soon after another one is probably meant for the same control. */
const NEXT_PRESS_MS = 2000;
/** How often to check whether the floating view can grow without covering the control. */
const RECHECK_MS = 200;

export type ViewRef = RefObject<ComponentRef<typeof View> | null>;

let lastPress: { control: ViewRef['current']; time: number } | undefined;

/** Put this around controls that guests press repeatedly, so that views with `useFloatingHeight` don't cover them. */
export const KeepUncovered = (props: ViewProps) => {
  const control = useRef<ComponentRef<typeof View>>(null);
  const rememberPress = () => {
    lastPress = { control: control.current, time: performance.now() };
    return false; // Leaves the press to the control.
  };
  return <View ref={control} onStartShouldSetResponderCapture={rememberPress} {...props} />;
};

/**
 * Whether a view that begins at `top` would cover a control that the guest may still be pressing. `since` is when the
 * view was first meant to grow. On a busy phone, that can be seconds after the press that caused it.
 */
const wouldCoverControl = (top: number, since: number) => {
  if (!lastPress?.control || performance.now() >= Math.max(lastPress.time, since) + NEXT_PRESS_MS) return false;
  // The position of an unmounted control is 0, so it is never covered.
  return lastPress.control.getBoundingClientRect().bottom > top;
};

/**
 * The height of a view that floats at the lower edge of a page. Follows `wanted`, but doesn't grow over a control while
 * the guest may still be pressing it.
 */
export const useFloatingHeight = (floatingView: ViewRef, wanted: number) => {
  const [height, setHeight] = useState(wanted);
  // React renders again before it updates the screen, so the view shrinks at once.
  if (wanted < height) setHeight(wanted);
  useLayoutEffect(() => {
    if (wanted <= height) return;
    const since = performance.now();
    const growIfFree = () => {
      const top = floatingView.current?.getBoundingClientRect().top ?? Infinity;
      const topAfterwards = top - (wanted - height);
      if (!wouldCoverControl(topAfterwards, since)) setHeight(wanted);
    };
    growIfFree();
    // When the height changes, React cleans up this effect, which stops the timer.
    const timer = setInterval(growIfFree, RECHECK_MS);
    return () => clearInterval(timer);
  }, [floatingView, wanted, height]);
  return height;
};
