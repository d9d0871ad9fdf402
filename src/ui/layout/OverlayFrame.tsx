import { type ComponentRef, type ReactNode, use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { backButton } from '@/platform/backButton';
import { appColors } from '@/ui/tokens/colors';
import { BackdropBlur } from './BackdropBlur';
import type { ModalProps } from './modalProps';
import { OverlayContext } from './OverlayHost';
import { overlayList } from './overlays';
import { useFocusInside } from './useFocusInside';

const WHITE_VEIL = 'rgba(255, 255, 255, 0.5)';
/**
 * By then the second of two quick taps has come. It must not take away what the first one has opened, nor reach the screen
 * behind what that has closed.
 */
const DOUBLE_TAP = 300;

export type DismissWay = 'backdrop' | 'back' | 'swipe';

export interface OverlayProps extends ModalProps {
  /** What screen readers call it. */
  label: string;
  children?: ReactNode;
  /** Whether backdrop, back button and swipe close it, or only what stands in it. */
  isDismissable?: boolean;
  /** Takes the place of `onClose` for those three: they may ask first, do more, or not all close. */
  onDismiss?: (way: DismissWay) => void;
  /** After it has moved in. */
  onShown?: () => void;
  /** After it has moved out. */
  onHidden?: () => void;
  showMs?: number;
  hideMs?: number;
  backdropColor?: string;
  /** Blurs what lies behind by this many points, under a white veil, instead of dimming it. */
  blur?: number;
  testID?: string;
}

type Dismissal = Pick<OverlayProps, 'onClose' | 'isDismissable' | 'onDismiss'>;

export const dismissBy = (way: DismissWay, { onClose, isDismissable = true, onDismiss = onClose }: Dismissal) => {
  if (isDismissable) onDismiss(way);
};

interface OverlayFrameProps extends OverlayProps {
  /** 0 while it is out, 1 when it has moved in. */
  progress: SharedValue<number>;
}

/** What sheets and modals share: the backdrop, the ways to close them, and the order of events. */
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
  const [openedAt] = useState(Date.now);
  useFocusInside(area);

  const onBack = useEffectEvent(() => dismissBy('back', dismissal));
  const onSettled = useEffectEvent(() => {
    if (isOpen) return onShown?.();
    overlayList.remove(id);
    onHidden?.();
  });

  useEffect(() => {
    const duration = isOpen ? showMs : hideMs;
    progress.set(withTiming(isOpen ? 1 : 0, { duration }));
    const timer = setTimeout(onSettled, isOpen ? duration : Math.max(duration, DOUBLE_TAP));
    return () => clearTimeout(timer);
  }, [isOpen, showMs, hideMs, progress]);

  useEffect(() => {
    if (!isOpen) return;
    // The button is taken in any case: it would lead away from the screen behind.
    return backButton.listen(() => {
      onBack();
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
      // The screen reader's gesture for "away from here" on iPhones, which have no back button.
      onAccessibilityEscape={() => dismissBy('back', dismissal)}
      style={styles.area}
    >
      {!!blur && <BackdropBlur points={blur} progress={progress} />}
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: blur ? WHITE_VEIL : backdropColor }, fading]}>
        <Pressable
          testID="backdrop"
          aria-hidden
          tabIndex={-1}
          style={styles.area}
          onPress={() => Date.now() - openedAt >= DOUBLE_TAP && dismissBy('backdrop', dismissal)}
        />
      </Animated.View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ area: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 } });
