import { use, useEffect, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { OverlayContext } from './OverlayHost';
import { useTopOverlayId } from './overlayList';
import { useIsScreenFocused } from './useIsScreenFocused';

/** A tap this soon after a change on the screen was probably meant for what was there before. */
const USUAL_DURATION = 500;

interface PressGuardProps extends ViewProps {
  /** Set to false while an accidental press would do no harm. */
  isOn?: boolean;
  /** How long touches are ignored, in milliseconds. */
  duration?: number;
  /** The keys of the rows inside. If they change, another row may be under the finger. */
  keys?: string[];
}

/**
 * Protects the buttons inside from accidental taps. Ignores touches briefly after it has appeared, its screen has come
 * back, a sheet above it has closed or its rows have changed. Doesn't affect screen readers and keyboards.
 */
export const PressGuard = ({ isOn = true, duration = USUAL_DURATION, keys = [], style, ...props }: PressGuardProps) => {
  const isScreenFocused = useIsScreenFocused();
  const isCovered = useTopOverlayId() !== use(OverlayContext).id;
  const isInFront = isScreenFocused && !isCovered;
  const rows = keys.join();
  // The rows that can be pressed, or `undefined` while none can. Stored instead of a flag, so that new rows are blocked
  // from their first frame.
  const [pressableRows, setPressableRows] = useState<string>();
  useEffect(() => {
    if (!isOn || !isInFront) return;
    const timer = setTimeout(() => setPressableRows(rows), duration);
    return () => {
      clearTimeout(timer);
      setPressableRows(undefined);
    };
  }, [isOn, isInFront, rows, duration]);
  const isBlocked = isOn && pressableRows !== rows;

  return (
    <View
      {...props}
      // Phones would otherwise remove this view once it isn't blocked, and screen readers would lose their position.
      collapsable={false}
      // Keeps blocked touches from a button around this view. Browsers need `onClick` for that.
      onStartShouldSetResponderCapture={() => isBlocked}
      onClick={(event) => isBlocked && event.stopPropagation()}
      style={[style, isBlocked && styles.blocked]}
    />
  );
};

// In browsers, `box-only` has no effect as an inline style.
const styles = StyleSheet.create({ blocked: { pointerEvents: 'box-only' } });
