import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { GreenPageHeader } from '@/features/dine-in/components/receipt/GreenPageHeader';
import { RightView } from '@/features/dine-in/components/receipt/RightView';
import { useLabel } from '@/shell/label';
import { resetNavigationStack } from '@/shell/navigationRef';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setUserHasClubMembership } from '@/store/setters/user';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectPaymentDetail } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';

/**
 * True if the guest has just paid for a club membership. A link can also open this screen, so check what has been paid
 * for. Receipts for bills and tables are stored in the same place, but have an `outlet`.
 */
const selectHasJoined = (state: RootState) => {
  const payment = selectPaymentDetail(state);
  return state.paymentState.isClubMemberShipFlow && payment !== null && !payment.outlet;
};

const ClubPaymentSuccessInfo = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const payment = useAppSelector(selectPaymentDetail);
  if (!payment) return null;
  return (
    <View style={styles.info}>
      <AppText size={18} color={appColors.cfff}>
        {setFirstCharacterCapital(label('paid', 'paid'))}
      </AppText>
      <AppText size={28} type="bold" isNumericValue color={appColors.cfff}>
        {`${symbol}${payment.TXNAMOUNT ?? 0}`}
      </AppText>
    </View>
  );
};

const ClubPaymentSuccessOkButton = () => {
  const navigation = useNavigation();
  const label = useLabel();
  const isVoucher = useAppSelector((state) => state.paymentState.isVoucherFlow);
  const leave = () => {
    if (isVoucher) resetNavigationStack({ screenName: 'home', params: { screen: 'offers' } });
    else navigation.dispatch(StackActions.replace('membership'));
  };
  return (
    <AppTouchable isDimming hitSlop={0} onPress={leave} style={styles.ok}>
      <AppText size={16} color={appColors.cfff}>
        {label('ok', 'OK')}
      </AppText>
    </AppTouchable>
  );
};

/** Confirms the payment for a club membership or a voucher pass. */
export const ClubMemberShipPaymentSuccess = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const hasJoined = useAppSelector(selectHasJoined);
  useEffect(() => {
    if (hasJoined) dispatch(setUserHasClubMembership(true));
  }, [hasJoined, dispatch]);
  return (
    <ScreenFrame
      edges={['top', 'bottom']}
      backgroundColor={appColors.c36A752}
      header={
        <GreenPageHeader
          title={label('payment_completed', 'payment completed')}
          onClose={() => resetNavigationStack({ screenName: 'home', params: { screen: 'home' } })}
        />
      }
      footer={<ClubPaymentSuccessOkButton />}
      contentStyle={styles.content}
    >
      <RightView />
      <ClubPaymentSuccessInfo />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', paddingBottom: 90 },
  info: { alignItems: 'center', gap: 8, marginTop: 24 },
  ok: {
    alignItems: 'center',
    marginHorizontal: 20,
    marginBottom: 20,
    padding: 15,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: appColors.cfff,
  },
});
