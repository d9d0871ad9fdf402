import { StyleSheet, View } from 'react-native';
import { dateText } from '@/constants/serverValues';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { appFont } from '@/ui/tokens/fonts';
import { PassHeaderStrip } from './PassHeaderStrip';

const PassDate = ({ name, date, isLast = false }: { name: string; date?: string; isLast?: boolean }) => (
  <View style={isLast && styles.last}>
    <AppText type="engsemibold" color={appColors.crgba087}>
      {name}
    </AppText>
    <AppText size={12} color={appColors.crgba062}>
      {dateText(date, 'DD MMMM, YYYY')}
    </AppText>
  </View>
);

/** Shows the guest's voucher pass as a card, with its number and dates. */
export const OwnedPassCard = () => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const pass = useAppSelector((state) => state.offerState.voucherCustomerDetail?.membership);
  return (
    <View style={[styles.card, { borderColor: brandColor }]}>
      <PassHeaderStrip title={label('quilo_pass', 'QUILO PASS')} />
      <View style={styles.body}>
        <View style={styles.row}>
          <AppText type="engsemibold" size={16} numberOfLines={1} color={appColors.crgba087} style={styles.name}>
            {pass?.internal_name}
          </AppText>
          <View style={[styles.saving, { backgroundColor: getBrandColorWithOpacity(0.2, brandColor) }]}>
            <AppText type="engsemibold" size={12} color={brandColor}>
              {`${label('saved', 'SAVED')} ${symbol}${pass?.membership_worth ?? ''}`}
            </AppText>
          </View>
        </View>
        <AppText size={18} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.6} style={styles.number}>
          {pass?.membership_id?.replaceAll('-', ' ')}
        </AppText>
        <View style={styles.row}>
          <PassDate name={label('valid_thru', 'Valid Thru')} date={pass?.valid_to_date} />
          <PassDate isLast name={label('member_since', 'Member since')} date={pass?.valid_from_date} />
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    marginVertical: 20,
    marginHorizontal: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: appColors.cfff,
  },
  body: { padding: 15 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  name: { flexShrink: 1 },
  saving: { paddingVertical: 6, paddingHorizontal: 12, borderRadius: 15 },
  number: { marginVertical: 15, fontFamily: appFont.Wallpoet },
  last: { alignItems: 'flex-end' },
});
