import { useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { VoucherPass } from '@/constants/records/offer';
import { BottomButton } from '@/features/rewards/components/BottomButton';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setLoginNextScreen, toggleLoginModal } from '@/store/setters/modals';
import { setIsVoucherPaymentAmount, setIsVoucherPaymentFlow } from '@/store/setters/payments';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import { TAB_ROW_HEIGHT } from '@/ui/tokens/dimensions';

/** One that was just bought, or of an earlier visit, of which the server has not said yet whether it still holds. */
const selectMayOwnPass = ({ userState, offerState }: RootState) =>
  userState.membership && offerState.voucherCustomerDetail?.membership === undefined;

/** Buys the pass, after a login. Without a pass on sale there is nothing to pay for. */
export const BuyPassBar = ({ pass }: { pass?: VoucherPass | null }) => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const mayOwnPass = useAppSelector(selectMayOwnPass);
  const style = { bottom: useSafeAreaInsets().bottom + TAB_ROW_HEIGHT };
  if (!isLoggedIn)
    return (
      <BottomButton
        style={style}
        text={label('login_buy_quilo_pass', 'Login Buy Quilo Pass')}
        onPress={() => dispatch(toggleLoginModal({ isVisible: true }))}
      />
    );

  // What it costs is not known.
  if (pass === undefined) return null;
  const price = String(pass?.price ?? 0);
  const buy = label('buy_quilo_pass_at');
  const onPressBuy = () => {
    dispatch(setLoginNextScreen('offers'));
    dispatch(setIsVoucherPaymentFlow(true));
    dispatch(setIsVoucherPaymentAmount(price));
    navigation.navigate('payment-option-screen');
  };
  return (
    <BottomButton
      isBuying
      style={style}
      disabled={!pass || mayOwnPass}
      text={(buy ? `${buy} @ ` : 'Buy Quilo Pass@ ') + symbol + price}
      onPress={onPressBuy}
    />
  );
};
