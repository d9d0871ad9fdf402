import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectAppFooterLogo } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

/** A code on a small ticket. */
export const CouponCodeChip = ({ code }: { code?: string | null }) => {
  const uri = useAppSelector(selectAppFooterLogo);
  return (
    <View style={styles.ticket}>
      <AppFastImage source={{ uri }} contentFit="contain" hideLoaderAndHideErrorView style={styles.logo} />
      <View style={[styles.notch, styles.top]} />
      <View style={[styles.notch, styles.bottom]} />
      <AppText type="bold" numberOfLines={1} color={appColors.crgba087} style={styles.code}>
        {code}
      </AppText>
    </View>
  );
};

const notch = dimensions.fullHeight * 0.014;
const edge = appColors.ccccccc;

const styles = StyleSheet.create({
  ticket: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '70%',
    height: 40,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: edge,
    borderRadius: 4,
    backgroundColor: appColors.cfdf8e5,
  },
  logo: { width: 32, height: 32, marginLeft: -dimensions.fullHeight * 0.007 },
  notch: {
    position: 'absolute',
    left: 39,
    width: notch,
    height: notch,
    borderColor: edge,
    backgroundColor: appColors.cfff,
  },
  top: { top: -notch / 2 - 1, borderRightWidth: 1, borderBottomWidth: 1, transform: [{ rotate: '45deg' }] },
  bottom: { bottom: -notch / 2 - 1, borderTopWidth: 1, borderRightWidth: 1, transform: [{ rotate: '-45deg' }] },
  code: { flexShrink: 1, marginLeft: dimensions.fullWidth * 0.08 },
});
