import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { ComingSoonIcon } from './homeScreenIcons';

/** Shown if the outlet has nothing to order yet. */
export const ComingSoonView = () => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={styles.content}>
      <ComingSoonIcon fill={brandColor} />
      <AppText size={18} type="bold" color={appColors.c293142}>
        {label('coming_soon', 'Coming Soon...')}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  content: { height: dimensions.fullHeight * 0.68, alignItems: 'center', justifyContent: 'center', gap: 20 },
});
