import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const fullSize = 18;
const raisedSize = 14;
const raisedBy = 28;

interface FloatingLabelProps {
  text: string;
  /** Moves the label above the field, to make room for the guest's input. */
  isRaised: boolean;
}

/** A label that looks like a placeholder while the field is empty, and moves above the field when it is used. */
export const FloatingLabel = ({ text, isRaised }: FloatingLabelProps) => {
  const progress = useSharedValue(isRaised ? 1 : 0);
  useEffect(() => progress.set(withTiming(isRaised ? 1 : 0, { duration: 150 })), [isRaised, progress]);
  const movement = useAnimatedStyle(() => ({
    transform: [
      { translateY: -raisedBy * progress.get() },
      { scale: 1 - (1 - raisedSize / fullSize) * progress.get() },
    ],
  }));
  return (
    <View aria-hidden style={styles.anchor}>
      <Animated.View style={[styles.label, movement]}>
        <AppText size={fullSize} numberOfLines={1} color={appColors.crgba062} style={styles.text}>
          {text}
        </AppText>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  // Takes up no space in its row. The negative margin makes up for the row's gap.
  anchor: { width: 0, height: 24, marginRight: -10, pointerEvents: 'none' },
  label: { position: 'absolute', width: 260, height: 24, justifyContent: 'center', transformOrigin: 'left center' },
  text: { textTransform: 'capitalize' },
});
