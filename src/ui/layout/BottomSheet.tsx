import type { ReactNode } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { appColors } from '@/ui/tokens/colors';
import { FrameBody, type FrameBodyProps } from './FrameBody';
import { dismissBy, OverlayFrame, type OverlayProps } from './OverlayFrame';
import { useOverlay } from './useOverlay';

interface BottomSheetProps extends OverlayProps, Omit<FrameBodyProps, 'children' | 'cover'> {
  /** Defaults to the height of the content. */
  height?: DimensionValue;
  maxHeight?: DimensionValue;
  /** Lets guests close the sheet by dragging its header down. */
  isSwipeable?: boolean;
  /** The style of the sheet, as opposed to that of its content. */
  style?: StyleProp<ViewStyle>;
}

/** In points. */
const CLOSING_DISTANCE = 80;
/** In points per second. */
const CLOSING_SPEED = 800;
/** Longer than the usual closing animation. */
const SLIDE_BACK_DELAY_MS = 300;

interface SwipeableHeaderProps {
  /** How far the sheet has been dragged down. */
  dragged: SharedValue<number>;
  onSwipeDown: () => void;
  children: ReactNode;
}

const SwipeableHeader = ({ dragged, onSwipeDown, children }: SwipeableHeaderProps) => {
  const drag = usePanGesture({
    onUpdate: ({ translationY }) => dragged.set(Math.max(0, translationY)),
    onDeactivate: ({ translationY, velocityY }) => {
      const isClosing = translationY > CLOSING_DISTANCE || velocityY > CLOSING_SPEED;
      if (isClosing) scheduleOnRN(onSwipeDown);
      // Slides back even after a swipe to close, because `onDismiss` may keep the sheet open.
      dragged.set(withDelay(isClosing ? SLIDE_BACK_DELAY_MS : 0, withTiming(0)));
    },
  });
  return (
    <GestureDetector gesture={drag}>
      <View>
        <View style={styles.grip} />
        {children}
      </View>
    </GestureDetector>
  );
};

const Sheet = ({
  height,
  maxHeight = '90%',
  isSwipeable = false,
  style,
  header,
  footer,
  footerColor,
  isScrolling,
  contentStyle,
  scrollProps,
  children,
  ...overlay
}: BottomSheetProps) => {
  const { bottom } = useSafeAreaInsets();
  const progress = useSharedValue(0);
  const dragged = useSharedValue(0);
  const position = useAnimatedStyle(() => ({
    transform: [{ translateY: `${(1 - progress.get()) * 100}%` }, { translateY: dragged.get() }],
  }));

  const swipeableHeader = (
    <SwipeableHeader dragged={dragged} onSwipeDown={() => dismissBy('swipe', overlay)}>
      {header}
    </SwipeableHeader>
  );

  return (
    <OverlayFrame {...overlay} progress={progress}>
      <View style={styles.container}>
        <Animated.View style={[styles.sheet, { height, maxHeight }, style, position]}>
          <FrameBody
            header={isSwipeable ? swipeableHeader : header}
            footer={footer}
            footerColor={footerColor}
            isScrolling={isScrolling}
            contentStyle={contentStyle}
            scrollProps={scrollProps}
            isHuggingContent={height === undefined}
            bottomInset={bottom}
          >
            {children}
          </FrameBody>
        </Animated.View>
      </View>
    </OverlayFrame>
  );
};

/** A sheet that slides up from the bottom of the app. */
export const BottomSheet = (props: BottomSheetProps) => {
  useOverlay(props.isVisible, <Sheet {...props} />, { onClose: props.onClose });
  return null;
};

const styles = StyleSheet.create({
  container: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  sheet: {
    backgroundColor: appColors.cfff,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  grip: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    marginVertical: 8,
    borderRadius: 2,
    backgroundColor: appColors.cd8d8d8,
  },
});
