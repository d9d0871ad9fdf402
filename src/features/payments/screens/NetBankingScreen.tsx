import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { NET_BANKING_METHOD, PAYTM_OPTION } from '@/constants/appConstants';
import type { BankChannel } from '@/constants/records/payment';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import { store } from '@/store/store';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { getAllPaytmBanks } from '../actions/getAllPaytmBanks';
import { onSelectBank } from '../actions/paytmPayments';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { ChevronEnd } from '../components/ChevronEnd';
import { NetBankingLoader } from '../components/paymentLoaders';
import { methodIdOf } from '../rules/methodIdOf';

/** Every bank of the gateway. The payment goes on above the payment options. */
export const NetBankingScreen = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const goBack = useGoBack();
  const navigation = useNavigation();
  const banks = useAppSelector((state) => state.paymentState.allPaytmBanks);
  const isLoading = useAppSelector((state) => state.paymentState.isAllPaytmBanksLoading);
  const paymentMethodId = methodIdOf(useAppSelector(selectPaymentOptions), PAYTM_OPTION, NET_BANKING_METHOD);

  useEffect(() => {
    if (!store.getState().paymentState.isAllPaytmBanksLoading) void dispatch(getAllPaytmBanks());
  }, [dispatch]);

  const choose = (bank: BankChannel) => {
    // The second of two quick taps comes while the screen leaves.
    if (!navigation.isFocused()) return;
    dispatch(setSelectedPaymentOption({ paymentMethodId, payment_type: NET_BANKING_METHOD }));
    void dispatch(onSelectBank({ ...bank, paymentMethodId }));
    goBack();
  };
  if (isLoading)
    return (
      <ScreenFrame>
        <NetBankingLoader />
      </ScreenFrame>
    );
  return (
    <ScreenFrame header={<DrawerScreensHeader title={label('net_banking')} onBack={goBack} />} isScrolling={false}>
      <FlatList
        data={banks}
        keyExtractor={({ channelCode }) => channelCode}
        showsVerticalScrollIndicator={false}
        renderItem={({ item }) => (
          <AppTouchable isDimming hitSlop={0} style={styles.bank} onPress={() => choose(item)}>
            <AppText size={16} color={appColors.crgba087} style={styles.name}>
              {item.channelName}
            </AppText>
            <ChevronEnd />
          </AppTouchable>
        )}
      />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  bank: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: appColors.cebebeb,
  },
  name: { flex: 1, letterSpacing: 1 },
});
