import { StyleSheet, View } from 'react-native';
import { Back } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { useKitLabel } from '@/ui/text/useKitLabel';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { AppTouchable } from './AppTouchable';
import { HeaderFooterSafeAreaView } from './HeaderFooterSafeAreaView';

interface DrawerScreensHeaderProps {
  title?: string | number;
  onBack?: () => void;
}

/** A plain header with a Back button and a title. */
export const DrawerScreensHeader = ({ title = '', onBack }: DrawerScreensHeaderProps) => {
  const label = useKitLabel();
  return (
    <HeaderFooterSafeAreaView edges={['top']}>
      <View style={styles.row}>
        <AppTouchable isDimming aria-label={label('back', 'Back')} hitSlop={30} onPress={onBack}>
          <Back fill={appColors.c000} />
        </AppTouchable>
        <AppText
          role="heading"
          aria-level={1}
          type="engsemibold"
          size={16}
          color={appColors.c474b5c}
          style={styles.title}
        >
          {String(title)}
        </AppText>
      </View>
    </HeaderFooterSafeAreaView>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 15,
    paddingHorizontal: dimensions.fullWidth * 0.04,
    paddingBottom: dimensions.fullHeight * 0.017,
    borderBottomWidth: 1,
    borderBottomColor: appColors.crgba01,
  },
  title: { flexShrink: 1, marginLeft: 12 },
});
