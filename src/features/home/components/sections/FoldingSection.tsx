import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { DownArrow2Svg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** A box that opens and closes with a press on its title. Initially open. */
export const FoldingSection = ({ title, children }: { title: string; children: ReactNode }) => {
  const [isOpen, setIsOpen] = useState(true);
  const angle = useSharedValue(0);
  useEffect(() => {
    angle.set(withTiming(isOpen ? 0 : -90, { duration: 300 }));
  }, [isOpen, angle]);
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));

  return (
    <View style={styles.box}>
      <AppTouchable
        isDimming
        aria-expanded={isOpen}
        hitSlop={0}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.header}
      >
        <AppText
          role="heading"
          size={18}
          type="engsemibold"
          color={appColors.c293142}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.title}
        >
          {title}
        </AppText>
        <Animated.View style={turned}>
          <DownArrow2Svg />
        </Animated.View>
      </AppTouchable>
      {isOpen && children}
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    marginHorizontal: 16,
    marginBottom: 24,
    paddingBottom: 8,
    borderRadius: 14,
    borderCurve: 'continuous',
    borderWidth: 1,
    borderColor: appColors.ce2ddd,
    backgroundColor: appColors.cfff,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingHorizontal: 14 },
  title: { flex: 1 },
});
