import { use, useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { OverlayContext, useIsScreenFocused } from './OverlayHost';
import { overlayList } from './overlayList';

/** A second tap within this time was meant for what was there before. */
const DOUBLE_TAP_MS = 500;

const topOverlay = () => overlayList.read().findLast(({ isOpen }) => isOpen)?.id ?? '';

interface PressGuardProps extends ViewProps {
  /** Set to false while an accidental press would do no harm. */
  isOn?: boolean;
  /** The keys of the rows inside. If they change, another row may be under the finger. */
  keys?: string[];
}

/**
 * Protects the buttons inside from accidental taps. Ignores touches for half a second after it has appeared, its screen
 * has come back, a sheet above it has closed or its rows have changed. Doesn't affect screen readers and keyboards.
 */
export const PressGuard = ({ isOn = true, keys, style, ...props }: PressGuardProps) => {
  const isPageInFront = useIsScreenFocused();
  const isOnTop = useSyncExternalStore(overlayList.listen, topOverlay, topOverlay) === use(OverlayContext).id;
  const isShown = isOn && isPageInFront && isOnTop;
  const rows = keys?.join() ?? '';
  // Stores the rows instead of a flag, so that new rows are already blocked when they first appear.
  const [unblockedRows, setUnblockedRows] = useState<string>();
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => setUnblockedRows(rows), DOUBLE_TAP_MS);
    return () => {
      clearTimeout(timer);
      setUnblockedRows(undefined);
    };
  }, [isShown, rows]);
  // Phones would otherwise remove this view once it isn't blocked, and screen readers would lose their position.
  return <View {...props} collapsable={false} style={[style, isOn && unblockedRows !== rows && styles.blocked]} />;
};

// In browsers, `box-only` has no effect as an inline style.
const styles = StyleSheet.create({ blocked: { pointerEvents: 'box-only' } });
