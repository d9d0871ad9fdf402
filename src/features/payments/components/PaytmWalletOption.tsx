import { View } from 'react-native';
import { BALANCE_METHOD, PAYTM_OPTION } from '@/constants/appConstants';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { togglePaytmLoginModal } from '@/store/setters/modals';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { processPaytmWalletTransaction } from '../actions/walletPayment';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { SelectedSvg, WalletSvg } from './paymentIcons';
import { useMethodChoice } from './useMethodChoice';
import { usePay } from './usePay';

/** The balance has no fields until the guest has linked their wallet. */
const selectIsLinked = ({ paymentState }: RootState) => Object.keys(paymentState.paytmBalance).length > 0;

/** Shows the balance of the linked wallet, or offers to link one. */
const WalletBalance = ({ isSelected }: { isSelected: boolean }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const currency = useAppSelector(selectCurrencySymbol);
  const balance = useAppSelector((state) => state.paymentState.paytmBalance);
  const isLinked = useAppSelector(selectIsLinked);
  if (!isLinked)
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

/** Pays from the guest's wallet. Until the wallet is linked, each press on the row asks the guest to link it. */
export const PaytmWalletOption = ({ isActive, disableMessage }: OptionRowProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const { isPaying, pay } = usePay();
  const { methodId, isSelected, choose } = useMethodChoice(PAYTM_OPTION, BALANCE_METHOD);
  const isLinked = useAppSelector(selectIsLinked);

  const chooseOrLink = () => {
    choose();
    if (!isLinked) dispatch(togglePaytmLoginModal(true));
  };
  return (
    <MethodRow
      picture={<WalletSvg />}
      title={label('payment_wallet')}
      description={label('pay_directly_from_wallet')}
      isActive={isActive}
      disableMessage={disableMessage}
      isSelected={isSelected}
      onPress={chooseOrLink}
      end={<WalletBalance isSelected={isSelected} />}
    >
      {isSelected && isLinked && (
        <AppButton
          title={label('pay_using_paytm')}
          disabled={!isActive || isPaying}
          onPress={() => void pay(processPaytmWalletTransaction({ payment_method_id: methodId }))}
        />
      )}
    </MethodRow>
  );
};
