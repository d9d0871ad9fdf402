import { useState } from 'react';
import { View } from 'react-native';
import { BALANCE_METHOD, PAYTM_OPTION } from '@/constants/appConstants';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { togglePaytmLoginModal } from '@/store/setters/modals';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectPaymentOptions, selectSelectedPaymentOption } from '@/store/slices/paymentState';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { processPaytmWalletTransaction } from '../actions/walletPayment';
import { methodIdOf } from '../rules/methodIdOf';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { SelectedSvg, WalletSvg } from './paymentIcons';

/** What the row says at its end: the balance once the wallet is linked, until then that it can be. */
const WalletState = ({ isSelected }: { isSelected: boolean }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const currency = useAppSelector(selectCurrencySymbol);
  const balance = useAppSelector((state) => state.paymentState.paytmBalance);
  if (Object.keys(balance).length === 0)
    return (
      <AppText color={brandColor} style={{ textDecorationLine: 'underline' }}>
        {label('link_account')}
      </AppText>
    );
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
      <AppText isNumericValue color={appColors.crgba087}>{`${currency}${balance.value ?? ''}`}</AppText>
      {isSelected && <SelectedSvg fill={brandColor} />}
    </View>
  );
};

/** Pays from the guest's wallet. The first press links it. */
export const PaytmWalletOption = ({ isActive = false, disableMessage }: OptionRowProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const [isBusy, setIsBusy] = useState(false);
  const methodId = methodIdOf(useAppSelector(selectPaymentOptions), PAYTM_OPTION, BALANCE_METHOD);
  const isSelected = useAppSelector(selectSelectedPaymentOption) === methodId && !!methodId;
  const isLinked = useAppSelector((state) => Object.keys(state.paymentState.paytmBalance).length > 0);

  const choose = () => {
    dispatch(setSelectedPaymentOption({ paymentMethodId: methodId, payment_type: BALANCE_METHOD }));
    if (!isLinked) dispatch(togglePaytmLoginModal(true));
  };
  const pay = async () => {
    setIsBusy(true);
    await dispatch(processPaytmWalletTransaction({ payment_method_id: methodId })).catch(() => {});
    setIsBusy(false);
  };
  return (
    <MethodRow
      picture={<WalletSvg />}
      title={label('payment_wallet')}
      description={isActive ? label('pay_directly_from_wallet') : disableMessage}
      isActive={isActive}
      isSelected={isSelected}
      onPress={choose}
      end={isActive && <WalletState isSelected={isSelected} />}
    >
      {isSelected && isLinked && (
        <AppButton title={label('pay_using_paytm')} disabled={!isActive || isBusy} onPress={() => void pay()} />
      )}
    </MethodRow>
  );
};
