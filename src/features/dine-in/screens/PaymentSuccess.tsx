import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { resetNavigationStack } from '@/shell/navigationRef';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectPaymentDetail } from '@/store/slices/paymentState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText, type AppTextProps } from '@/ui/text/AppText';
import { capitalizeName, setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { IS_HAS_HEIGHT_GREATER } from '@/ui/tokens/dimensions';
import { GreenPageHeader } from '../components/receipt/GreenPageHeader';
import { RightView } from '../components/receipt/RightView';
import { selectPaidOutletAddress, selectPaidOutletName } from '../selectors/selectPaidOutlet';

const White = (props: AppTextProps) => <AppText size={18} color={appColors.cfff} style={styles.centred} {...props} />;

const InfoView = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const payment = useAppSelector(selectPaymentDetail);
  const name = useAppSelector(selectPaidOutletName);
  const address = useAppSelector(selectPaidOutletAddress);
  if (!payment?.outlet) return null;
  return (
    <View style={styles.info}>
      <White>{setFirstCharacterCapital(label('paid', 'paid'))}</White>
      <White size={28} type="bold" isNumericValue>
        {`${symbol}${payment.amount ?? 0}`}
      </White>
      <White type="engsemibold">{capitalizeName(name)}</White>
      <White numberOfLines={3}>{address}</White>
      {!!payment.verification_code && (
        <White size={21} type="engsemibold">
          {`${setFirstCharacterCapital(label('code', 'code'))}: ${payment.verification_code}`}
        </White>
      )}
    </View>
  );
};

const SavingView = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const saved = useAppSelector((state) => selectPaymentDetail(state)?.discount_amount);
  if (!Number(saved)) return null;
  return (
    <View style={styles.savings}>
      <AppText type="engsemibold" color={appColors.c36A752} numberOfLines={1} adjustsFontSizeToFit>
        {`${setFirstCharacterCapital(label('you_have_saved', 'you have saved'))} `}
        <AppText size={15} type="bold" color={appColors.c36A752}>
          {`${symbol}${saved}`}
        </AppText>
      </AppText>
    </View>
  );
};

/** Confirms a payment in large text, so that the guest can show it across the counter. */
export const PaymentSuccess = () => {
  const navigation = useNavigation();
  const label = useLabel();
  const payment = useAppSelector(selectPaymentDetail);
  // A table that has just been settled has no receipt to open.
  const isTableSettled = Boolean(payment?.isDineInTableClearance);
  const close = () => {
    if (payment?.isPastBillPayment && navigation.canGoBack()) navigation.goBack();
    else resetNavigationStack({ screenName: 'home' });
  };
  return (
    <ScreenFrame
      edges={['top', 'bottom']}
      backgroundColor={appColors.c36A752}
      header={<GreenPageHeader title={label('payment_completed', 'payment completed')} onClose={close} />}
      footer={
        !isTableSettled && (
          <AppTouchable
            role="link"
            isDimming
            hitSlop={0}
            onPress={() => navigation.navigate('dine-in-payment-detail-screen')}
            style={styles.more}
          >
            <White size={16}>{label('view_payment_detail', 'view payment Detail')}</White>
          </AppTouchable>
        )
      }
      contentStyle={[styles.content, isTableSettled && styles.table]}
    >
      <RightView />
      <InfoView />
      <SavingView />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingHorizontal: 15, paddingBottom: 16 },
  table: { justifyContent: 'center', paddingBottom: 90 },
  centred: { textAlign: 'center' },
  // A gap of 8 would push the savings against the button on small phones.
  info: { gap: IS_HAS_HEIGHT_GREATER ? 8 : 4, marginTop: '4%' },
  savings: {
    alignSelf: 'stretch',
    alignItems: 'center',
    marginTop: '5%',
    padding: 15,
    borderRadius: 4,
    backgroundColor: appColors.cfff,
  },
  more: {
    marginHorizontal: 20,
    marginBottom: '4%',
    padding: 15,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: appColors.cfff,
  },
});
