import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import type { OutletOffer } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectAppIntroLogo } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { GradientPill } from '@/ui/items/GradientPill';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface VoucherTicketCardProps {
  voucher: OutletOffer;
  onPressTerms: () => void;
  /** Whether the voucher is part of the guest's own pass, not of the one for sale. */
  isOwned?: boolean;
}

/** A dashed line with a notch at each end. */
const TearLine = () => (
  <View style={styles.tear}>
    <Svg width="99%" height={2}>
      <Line x1="0" y1="1" x2="100%" y2="1" stroke={appColors.ccccccc} strokeWidth={1.5} strokeDasharray="5 5" />
    </Svg>
    <View style={[styles.notch, { left: -30 }]} />
    <View style={[styles.notch, { right: -30 }]} />
  </View>
);

export const VoucherTicketCard = ({ voucher, onPressTerms, isOwned = false }: VoucherTicketCardProps) => {
  const label = useLabel();
  const uri = useAppSelector(selectAppIntroLogo);
  const { title, description, max_usage_count_per_user: uses } = voucher;
  const terms = label('read_terms_and_condition', 'Read T&C');
  return (
    <View style={[styles.card, isOwned ? styles.owned : styles.onSale]}>
      <View style={styles.top}>
        <View style={styles.words}>
          <AppText type="engsemibold" uppercase color={appColors.crgba087}>
            {title}
          </AppText>
          <AppText size={12} color={appColors.c7c7f8b} lineHeight={17} style={styles.description}>
            {description}
          </AppText>
        </View>
        <AppFastImage source={{ uri }} contentFit="contain" contentPosition="right" style={styles.logo} />
      </View>
      <TearLine />
      <View style={styles.bottom}>
        <AppTouchable isDimming aria-label={`${terms}: ${title ?? ''}`} onPress={onPressTerms}>
          <AppText size={12} uppercase style={styles.link}>
            {terms}
          </AppText>
        </AppTouchable>
        {uses !== 0 ? (
          <GradientPill text={`${label('voucher', 'Voucher')} x${uses ?? ''}`} size={12} style={styles.pill} />
        ) : (
          isOwned && <View style={styles.pillSpace} />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { padding: 22, backgroundColor: appColors.cfff },
  owned: {
    marginBottom: 10,
    paddingBottom: 12,
    borderRadius: 12,
    overflow: 'hidden',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.05)',
  },
  onSale: { marginBottom: 12, borderRadius: 10, boxShadow: '0 1px 2px rgba(0, 0, 0, 0.08)' },
  top: { flexDirection: 'row', justifyContent: 'space-between' },
  words: { width: '66%' },
  description: { marginTop: 3, lineHeight: 17 },
  logo: { width: 66, height: 66 },
  tear: { alignItems: 'center', justifyContent: 'center', height: 32, marginTop: 8, marginBottom: 8 },
  notch: { position: 'absolute', width: 20, height: 20, borderRadius: 10, backgroundColor: appColors.cF7F9FC },
  bottom: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  link: { textDecorationLine: 'underline' },
  pill: { paddingHorizontal: 20 },
  /** Takes the place of a missing pill, so that the row keeps its height. */
  pillSpace: { height: 25 },
});
