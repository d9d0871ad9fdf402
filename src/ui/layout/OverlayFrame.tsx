import { type ComponentRef, type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { backButton } from '@/platform/backButton';
import { appColors } from '@/ui/tokens/colors';
import { BackdropBlur } from './BackdropBlur';
import type { ModalProps } from './modalProps';
import { OverlayContext } from './OverlayHost';
import { overlayList } from './overlayList';
import { useFocusInside } from './useFocusInside';

const WHITE_VEIL = 'rgba(255, 255, 255, 0.5)';
/**
 * The second tap of a double tap comes within this time. It must not close a sheet that the first tap has opened, nor
 * reach the screen behind a sheet that the first tap has closed.
 */
export const DOUBLE_TAP_MS = 300;

export type DismissWay = 'backdrop' | 'back' | 'swipe';

export interface OverlayProps extends ModalProps {
  /** The name for screen readers. */
  label: string;
  children?: ReactNode;
  /** If false, the backdrop, the back button and swipes don't close the overlay. */
  isDismissable?: boolean;
  /** Called instead of `onClose` for the backdrop, the back button and swipes, for example to ask first. */
  onDismiss?: (way: DismissWay) => void;
  /** Called after the opening animation. */
  onShown?: () => void;
  /** Called after the closing animation. */
  onHidden?: () => void;
  showMs?: number;
  hideMs?: number;
  backdropColor?: string;
  /** Blurs the app behind the overlay by this many points, and lightens it instead of dimming it. */
  blur?: number;
  testID?: string;
}

type Dismissal = Pick<OverlayProps, 'onClose' | 'isDismissable' | 'onDismiss'>;

export const dismissBy = (way: DismissWay, { onClose, isDismissable = true, onDismiss = onClose }: Dismissal) => {
  if (isDismissable) onDismiss(way);
};

interface OverlayFrameProps extends OverlayProps {
  /** The frame animates this from 0 (hidden) to 1 (fully open), so that `children` can move along. */
  progress: SharedValue<number>;
}

/** The backdrop of sheets and modals. Animates their opening and closing. Handles taps outside and the back button. */
export const OverlayFrame = ({
  label,
  children,
  onShown,
  onHidden,
  showMs = 300,
  hideMs = 200,
  backdropColor = appColors.crgba053,
  blur,
  testID,
  progress,
  ...dismissal
}: OverlayFrameProps) => {
  const { id, isOpen } = use(OverlayContext);
  const area = useRef<ComponentRef<typeof View>>(null);
  const openedAt = useRef(Infinity);
  useFocusInside(area);

  const onPressBack = useEffectEvent(() => dismissBy('back', dismissal));
  const onPressBackdrop = () => {
    if (Date.now() - openedAt.current >= DOUBLE_TAP_MS) dismissBy('backdrop', dismissal);
  };
  const onOpened = useEffectEvent(() => onShown?.());
  const onClosed = useEffectEvent(() => {
    overlayList.remove(id);
    onHidden?.();
  });

  useEffect(() => {
    if (isOpen) {
      // Don't set this before the overlay is rendered, because on a slow phone that can take longer than a double tap.
      openedAt.current = Date.now();
      progress.set(withTiming(1, { duration: showMs }));
      const timer = setTimeout(onOpened, showMs);
      return () => clearTimeout(timer);
    }
    progress.set(withTiming(0, { duration: hideMs }));
    // `OverlayHost` blocks touches until the overlay is removed. Keep the overlay long enough to catch the second tap
    // of a double tap.
    const timer = setTimeout(onClosed, Math.max(hideMs, DOUBLE_TAP_MS));
    return () => clearTimeout(timer);
  }, [isOpen, showMs, hideMs, progress]);

  useEffect(() => {
    if (!isOpen) return;
    // Always handle the button, because it would otherwise close the screen behind the overlay.
    return backButton.listen(() => {
      onPressBack();
      return true;
    });
  }, [isOpen]);

  const fading = useAnimatedStyle(() => ({ opacity: progress.get() }));
  return (
    <View
      ref={area}
      role="dialog"
      aria-modal
      aria-label={label}
      tabIndex={-1}
      testID={testID}
      // The screen reader's gesture for going back, since iPhones have no back button.
      onAccessibilityEscape={() => dismissBy('back', dismissal)}
      style={styles.area}
    >
      {!!blur && <BackdropBlur points={blur} progress={progress} />}
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: blur ? WHITE_VEIL : backdropColor }, fading]}>
        <Pressable testID="backdrop" aria-hidden tabIndex={-1} style={styles.area} onPress={onPressBackdrop} />
      </Animated.View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ area: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 } });
