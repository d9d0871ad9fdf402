import { StyleSheet, View } from 'react-native';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { selectIsCartPriced } from '@/features/cart/selectors/cartSync';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setLoginNextScreen, toggleLoginModal } from '@/store/setters/modals';
import { selectBrandColor, selectCurrencySymbol, selectSecondaryColor } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { PressGuard } from '@/ui/layout/PressGuard';
import { FooterButton } from '@/ui/shapes/FooterButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { getBottomUniversalPadding } from '@/ui/tokens/dimensions';
import { MakePaymentButton, PlaceOrderButton } from './checkoutButtons';
import { DeliveryAddressBar } from './DeliveryAddressBar';
import { PickUpBar } from './PickUpBar';
import { SelectLocationButton } from './SelectLocationButton';
import { SelectTableButton, TableNumberBar } from './tableButtons';

const onProceedWithPhonenumber = (): AppThunk => (dispatch) => {
  dispatch(setLoginNextScreen('cart-detail'));
  dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }));
};

const ProceedWithPhoneNumberButton = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  return (
    <FooterButton
      title={label('proceed_with_phone_no', 'Proceed with phone number')}
      color={useAppSelector(selectSecondaryColor)}
      onPress={() => dispatch(onProceedWithPhonenumber())}
    />
  );
};

/** Shows the outlet's minimum order while the cart is below it. */
const MOVBanner = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const isShown = useAppSelector((state) => state.applicationState.MOVshow);
  const minimum = useAppSelector((state) => state.applicationState.MOVvalue);
  if (!isShown) return null;
  return (
    <View role="status" style={styles.minimum}>
      <AppText size={12} numberOfLines={2} color={appColors.cfff} style={styles.centred}>
        {`${label('mov_message', 'We are not accepting order below')} ${symbol}${minimum}`}
      </AppText>
    </View>
  );
};

const retryCartSync = (): AppThunk<Promise<void>> => (dispatch) =>
  dispatch(whileCartIsBusy('CREATING_CART', () => dispatch(sendLocalCartToServer('CartFooter'))));

/** Replaces the order buttons while the cart has no current price from the server. */
const TryAgainButton = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  return (
    <FooterButton
      title={label('try_again', 'Try again')}
      color={useAppSelector(selectBrandColor)}
      onPress={() => void dispatch(retryCartSync())}
    />
  );
};

/**
 * Shows where the order goes, and the button for the guest's next step. Each bar and button hides itself if it doesn't
 * apply, so only one of each is visible. `PressGuard` ignores the second tap of a double tap on "View cart", because
 * that button was in the same place.
 */
export const CartFooter = () => {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isPriced = useAppSelector(selectIsCartPriced);
  if (!isLoggedIn) {
    return (
      <PressGuard style={[styles.panel, styles.buttons]}>
        {isPriced ? <ProceedWithPhoneNumberButton /> : <TryAgainButton />}
      </PressGuard>
    );
  }
  return (
    <PressGuard style={styles.panel}>
      <MOVBanner />
      <DeliveryAddressBar />
      <TableNumberBar />
      <PickUpBar />
      <View style={styles.buttons}>
        {isPriced ? (
          <>
            <SelectTableButton />
            <SelectLocationButton />
            <MakePaymentButton />
            <PlaceOrderButton />
          </>
        ) : (
          <TryAgainButton />
        )}
      </View>
    </PressGuard>
  );
};

const styles = StyleSheet.create({
  panel: {
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
    boxShadow: '0 -3px 10px rgba(0, 0, 0, 0.12)',
  },
  buttons: {
    paddingTop: 12,
    paddingBottom: getBottomUniversalPadding,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    backgroundColor: appColors.cfff,
  },
  // The lower part is behind the next element, which has rounded corners.
  minimum: {
    position: 'absolute',
    top: -30,
    right: 0,
    left: 0,
    zIndex: -1,
    height: 50,
    paddingTop: 7,
    paddingHorizontal: 15,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    backgroundColor: appColors.cgray,
  },
  centred: { textAlign: 'center' },
});
