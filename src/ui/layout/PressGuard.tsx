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
  /** Of the rows that lie in it: once they change, there is another one under the finger. */
  keys?: string[];
}

/**
 * Holds what nobody should press unseen, such as what orders or buys: it takes no touch in its first half second in front,
 * nor whenever its page comes back, a sheet above it has closed or its rows have moved. Screen readers and keyboards press
 * nothing by accident.
 */
export const PressGuard = ({ isBinding = true, keys, style, ...props }: SeenFirstProps) => {
  const isPageInFront = useIsInFront();
  const isOnTop = useSyncExternalStore(overlayList.listen, topOverlay, topOverlay) === use(OverlayContext).id;
  const isShown = isBinding && isPageInFront && isOnTop;
  const rows = keys?.join() ?? '';
  // Names the rows, so that those that move are closed in the very drawing that moves them.
  const [seenRows, setSeenRows] = useState<string>();
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => setSeenRows(rows), TWO_TAPS_MS);
    return () => {
      clearTimeout(timer);
      setSeenRows(undefined);
    };
  }, [isShown, rows]);
  // Phones would take it out once it has opened, and put all that lies in it back elsewhere: screen readers lose their place.
  return <View {...props} collapsable={false} style={[style, isBinding && seenRows !== rows && styles.closed]} />;
};

// Browsers know this value from a style sheet alone.
const styles = StyleSheet.create({ closed: { pointerEvents: 'box-only' } });
