import { use, useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { OverlayContext, useIsInFront } from './OverlayHost';
import { overlayList } from './overlays';

/** By then the second of two taps has come. It is meant for what lay there before. */
const TWO_TAPS_MS = 500;

const topOverlay = () => overlayList.read().findLast(({ isOpen }) => isOpen)?.id ?? '';

interface SeenFirstProps extends ViewProps {
  /** False while a press only leads on to what orders or buys. */
  isBinding?: boolean;
}

/**
 * Holds what orders or buys: it takes no touch in its first half second in front, nor whenever its page comes back or a
 * sheet above it has closed. Screen readers and keyboards press nothing by accident.
 */
export const SeenFirst = ({ isBinding = true, style, ...props }: SeenFirstProps) => {
  const isPageInFront = useIsInFront();
  const isOnTop = useSyncExternalStore(overlayList.listen, topOverlay, topOverlay) === use(OverlayContext).id;
  const isShown = isBinding && isPageInFront && isOnTop;
  const [isSeen, setIsSeen] = useState(false);
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => setIsSeen(true), TWO_TAPS_MS);
    return () => {
      clearTimeout(timer);
      setIsSeen(false);
    };
  }, [isShown]);
  return <View {...props} style={[style, isBinding && !isSeen && styles.closed]} />;
};

// Browsers know this value from a style sheet alone.
const styles = StyleSheet.create({ closed: { pointerEvents: 'box-only' } });
