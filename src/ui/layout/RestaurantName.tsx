import { StyleSheet } from 'react-native';
import { APP_DISPLAY_NAME } from '@/constants/buildSettings';
import { useAppSelector } from '@/store/hooks';
import { selectRestaurantName } from '@/store/slices/applicationState';
import { AppText, type AppTextProps } from '../text/AppText';
import { appColors } from '../tokens/colors';

/** Shown if there is no logo, or if it can't be loaded. */
export const RestaurantName = (props: AppTextProps) => {
  const name = useAppSelector(selectRestaurantName);
  return (
    <AppText
      size={20}
      type="black"
      color={appColors.c293142}
      numberOfLines={2}
      adjustsFontSizeToFit
      lineHeight={lineHeight}
      style={styles.name}
      {...props}
    >
      {name || APP_DISPLAY_NAME}
    </AppText>
  );
};

/** Two lines of this height fit into the home screen's header. If they didn't, Android would shrink the text. */
const lineHeight = 21;

const styles = StyleSheet.create({ name: { flexShrink: 1, lineHeight } });
