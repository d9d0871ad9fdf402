import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { VoucherPass } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { CheckMark } from '../offerIcons';
import { PassHeaderStrip } from './PassHeaderStrip';

/** Shows the benefits and the price of the voucher pass. */
export const PassForSaleCard = ({ pass }: { pass: VoucherPass }) => {
  const navigation = useNavigation();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  return (
    <View style={[styles.card, { borderColor: brandColor }]}>
      <PassHeaderStrip hasRoundLogo title={label('buy_voucher', 'BUY VOUCHERS')} />
      <View style={styles.body}>
        {pass.membership_statements?.map((statement, index) => (
          <View key={index} style={styles.statement}>
            <CheckMark fill={appColors.c00a03e} width={13} height={12} />
            <AppText color={appColors.crgba087} style={styles.words}>
              {statement}
            </AppText>
          </View>
        ))}
        <AppTouchable isDimming onPress={() => navigation.navigate('terms')} style={styles.link}>
          <AppText size={12} color={appColors.crgba062} style={styles.underlined}>
            {label('read_terms_and_condition', 'Read T&C')}
          </AppText>
        </AppTouchable>
        <View style={[styles.divider, { backgroundColor: brandColor }]} />
        <AppText type="engsemibold" size={22} color={appColors.crgba087}>
          {`${symbol}${pass.price ?? 0}/-`}
          <AppText color={appColors.c7c7f8b}>{`  ${label('plus_taxes', 'plus taxes')}`}</AppText>
        </AppText>
        <AppText type="engsemibold" color={appColors.c00a03e}>
          {`${label('save_more_than', 'Save more than')} ${symbol}${pass.membership_worth ?? 0}`}
        </AppText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    marginTop: 20,
    marginHorizontal: 20,
    borderWidth: 1,
    borderRadius: 12,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: appColors.cfff,
  },
  body: { gap: 10, padding: 15 },
  statement: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flexShrink: 1 },
  link: { alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
  divider: { height: 1 },
});
