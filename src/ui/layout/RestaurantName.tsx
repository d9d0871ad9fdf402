import { StyleSheet } from 'react-native';
import { APP_DISPLAY_NAME } from '@/constants/buildSettings';
import { useAppSelector } from '@/store/hooks';
import { selectRestaurantName } from '@/store/slices/applicationState';
import { AppText, type AppTextProps } from '../text/AppText';
import { appColors } from '../tokens/colors';

/** Stands in the place of the logo, where there is none to show. */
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

/** Two of them, each rounded up to whole pixels, fit into the header of home: Android would make the letters smaller. */
const lineHeight = 21;

const styles = StyleSheet.create({ name: { flexShrink: 1, lineHeight } });
