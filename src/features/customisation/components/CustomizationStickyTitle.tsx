import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

interface CustomizationStickyTitleProps {
  title?: string;
  translationY: SharedValue<number>;
  /** The scroll position at which the dish's own title is out of sight. */
  titleEnd: number;
}

/** Shows the dish's name at the top of the sheet once the title further down has scrolled out of sight. */
export const CustomizationStickyTitle = ({ title, translationY, titleEnd }: CustomizationStickyTitleProps) => {
  const position = useAnimatedStyle(() => ({
    transform: [{ translateX: translationY.get() > titleEnd ? 0 : -dimensions.fullWidth }],
  }));
  return (
    <Animated.View aria-hidden style={[styles.bar, position]}>
      <AppText numberOfLines={1} size={16} type="bold" color={appColors.crgba087} style={styles.title}>
        {title}
      </AppText>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    padding: 15,
    borderBottomWidth: 1,
    borderBottomColor: appColors.crgba01,
    backgroundColor: appColors.cfff,
  },
  title: { textTransform: 'capitalize' },
});
