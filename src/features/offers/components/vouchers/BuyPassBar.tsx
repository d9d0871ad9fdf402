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

/** True if the guest has bought a pass, but the server hasn't confirmed yet that it is still valid. */
const selectMayOwnPass = ({ userState, offerState }: RootState) =>
  userState.membership && offerState.voucherCustomerDetail?.membership === undefined;

/**
 * A button to buy the pass, or to log in first. Guests can't buy a pass if none is for sale, or if they may already
 * have one.
 */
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

  // The price isn't known yet.
  if (pass === undefined) return null;
  const price = String(pass?.price ?? 0);
  const buyLabel = label('buy_quilo_pass_at');
  const textBeforePrice = buyLabel ? `${buyLabel} @ ` : 'Buy Quilo Pass@ ';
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
      text={`${textBeforePrice}${symbol}${price}`}
      onPress={onPressBuy}
    />
  );
};
