import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { OfferLogo } from '../OfferLogo';

/** A coupon code that looks like a small ticket. */
export const CouponCodeChip = ({ code }: { code?: string | null }) => (
  <View style={styles.ticket}>
    <View style={styles.logo}>
      <OfferLogo size={32} />
    </View>
    <View style={[styles.notch, styles.top]} />
    <View style={[styles.notch, styles.bottom]} />
    <AppText type="bold" numberOfLines={1} color={appColors.crgba087} style={styles.code}>
      {code}
    </AppText>
  </View>
);

/** The side length of a notch. A notch is a small square that stands on its corner, half outside the ticket. */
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
  logo: { marginLeft: -dimensions.fullHeight * 0.007 },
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
