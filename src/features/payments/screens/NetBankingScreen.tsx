import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet } from 'react-native';
import { NET_BANKING_METHOD, PAYTM_OPTION } from '@/constants/appConstants';
import type { BankChannel } from '@/constants/records/payment';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useGoBack } from '@/shell/useGoBack';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { PressGuard } from '@/ui/layout/PressGuard';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { getAllPaytmBanks } from '../actions/getAllPaytmBanks';
import { onSelectBank } from '../actions/paytmPayments';
import { ChevronEnd } from '../components/ChevronEnd';
import { NetBankingLoader } from '../components/paymentLoaders';
import { useMethodChoice } from '../components/useMethodChoice';
import { usePaymentCartSync } from '../components/usePaymentCartSync';

/** Lists the gateway's banks. Choosing one returns to the payment options, where the payment starts. */
export const NetBankingScreen = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const goBack = useGoBack();
  const navigation = useNavigation();
  const banks = useAppSelector((state) => state.paymentState.allPaytmBanks);
  const method = useMethodChoice(PAYTM_OPTION, NET_BANKING_METHOD);

  const isCartOutOfSync = usePaymentCartSync();
  const { isLoading, tryAgain } = useLoad(() => dispatch(getAllPaytmBanks()));

  const choose = (bank: BankChannel) => {
    // Ignore the second of two quick taps, which comes while the screen is closing.
    if (!navigation.isFocused()) return;
    // Go back first, because leaving the screen on which a payment started may cancel the payment.
    goBack();
    method.choose();
    void dispatch(onSelectBank({ ...bank, paymentMethodId: method.methodId }));
  };
  return (
    <ScreenFrame header={<DrawerScreensHeader title={label('net_banking')} onBack={goBack} />} isScrolling={false}>
      <PressGuard style={styles.filling}>
        <FlatList
          data={isCartOutOfSync ? [] : banks}
          keyExtractor={({ channelCode }) => channelCode}
          showsVerticalScrollIndicator={false}
          ListEmptyComponent={
            isLoading || isCartOutOfSync ? NetBankingLoader : <NotLoaded isPage onTryAgain={tryAgain} />
          }
          contentContainerStyle={styles.list}
          renderItem={({ item }) => (
            <AppTouchable isDimming hitSlop={0} style={styles.bank} onPress={() => choose(item)}>
              <AppText size={16} color={appColors.crgba087} style={styles.name}>
                {item.channelName}
              </AppText>
              <ChevronEnd />
            </AppTouchable>
          )}
        />
      </PressGuard>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  filling: { flex: 1 },
  list: { flexGrow: 1 },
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
