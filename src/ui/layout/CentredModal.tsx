import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { appColors } from '@/ui/tokens/colors';
import { KeyboardFreeView } from './keyboard';
import { OverlayFrame, type OverlayProps } from './OverlayFrame';
import { useOverlay } from './useOverlay';

interface CentredModalProps extends OverlayProps {
  entrance?: 'zoom' | 'fade';
  /** The style of the card, as opposed to that of its content. */
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

const MARGIN = 22;

const Card = ({ entrance = 'zoom', style, contentStyle, children, ...overlay }: CentredModalProps) => {
  const { top, bottom } = useSafeAreaInsets();
  const progress = useSharedValue(0);
  const startScale = entrance === 'zoom' ? 0.5 : 1;
  const appearance = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ scale: startScale + (1 - startScale) * progress.get() }],
  }));

  return (
    <OverlayFrame {...overlay} progress={progress}>
      <KeyboardFreeView style={styles.window}>
        <View style={[styles.centre, { paddingVertical: MARGIN + Math.max(top, bottom) }]}>
          <Animated.View style={[styles.card, style, appearance]}>
            <ScrollView
              tabIndex={0}
              keyboardShouldPersistTaps="handled"
              showsVerticalScrollIndicator={false}
              style={styles.content}
              contentContainerStyle={contentStyle}
            >
              {children}
            </ScrollView>
          </Animated.View>
        </View>
      </KeyboardFreeView>
    </OverlayFrame>
  );
};

/** A card in the centre of the app. Its content scrolls if it is too tall. */
export const CentredModal = (props: CentredModalProps) => {
  useOverlay(props.isVisible, <Card {...props} />, { onClose: props.onClose });
  return null;
};

const styles = StyleSheet.create({
  // The margin is set on `centre`, because `KeyboardFreeView` changes its own padding.
  window: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  centre: { flex: 1, justifyContent: 'center', paddingHorizontal: MARGIN, pointerEvents: 'box-none' },
  card: {
    flexShrink: 1,
    backgroundColor: appColors.cfff,
    borderRadius: 8,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  content: { flexGrow: 0, flexShrink: 1 },
});
