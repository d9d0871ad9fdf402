import { DELIVERY_MODE } from '@/constants/appConstants';
import { logPaymentInitiatedEvent } from '@/engage/actions/analyticsEvents';
import { updateCartOnChangeOutletConfig } from '@/features/cart/actions/updateCartOnChangeOutletConfig';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import {
  cartSnapshotOf,
  isSameCartExceptNote,
  selectIsCartOutOfSync,
  selectIsCartSyncing,
} from '@/features/cart/selectors/cartSync';
import { validateAddress } from '@/features/location/actions/validateAddress';
import { onPressDisableQuantityView } from '@/features/menu/actions/onPressDisableQuantityView';
import { recheckIsOpen } from '@/features/menu/actions/recheckIsOpen';
import { orderCart } from '@/features/payments/actions/createOrder';
import { label } from '@/shell/label';
import { navigationRef, watchPage } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { waitWhile } from '@/shell/waitWhile';
import { toggleAddressSelectionModal, toggleCreateOrderLoaderModal } from '@/store/setters/modals';
import { setIsDineInTablePayment } from '@/store/setters/payments';
import { selectModeKeyToOrderIn } from '@/store/slices/applicationState';
import { selectChargesAndAmount } from '@/store/slices/cartState';
import { selectDeliveryAddress } from '@/store/slices/locationState';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isStepPending } from '@/ui/items/useDebouncedSteps';
import { checkoutObstacle } from '../rules/checkout';
import { readSituation } from '../selectors/readSituation';
import { ensureInstructionsSent } from './instructions';
import { leaveSettledTable } from './leaveSettledTable';

// Each of the following checks returns or resolves to true if the guest may continue.

/** If the guest can't order, tells them why. The minimum order needs no alert, because it is shown above the button. */
const checkObstacle = (): AppThunk<boolean> => (dispatch, getState) => {
  const obstacle = checkoutObstacle(readSituation(getState()));
  if (obstacle === 'mode off') dispatch(onPressDisableQuantityView());
  if (obstacle === 'outlet off') {
    showAppAlert({ title: label('store_closed', 'store'), message: label('we_are_closed', 'We are closed') });
  }
  if (obstacle === 'undeliverable') {
    showAppAlert({
      title: label('location_undeliverable', 'location'),
      message: label('location_not_deliverable', 'We cannot deliver to this address'),
    });
  }
  return obstacle === undefined;
};

/** The guest can't continue if the outlet doesn't deliver to their address, or if the request fails. */
const recheckAddress = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (selectModeKeyToOrderIn(getState()) !== DELIVERY_MODE) return true;
  const deliveryAddress = selectDeliveryAddress(getState());
  return dispatch(whileCartIsBusy('update-delivery-address', () => dispatch(validateAddress({ deliveryAddress }))));
};

/**
 * Checks the cart against the current menu, and whether the guest's table has been settled. If these checks change the
 * cart or clear the table, the guest has to see the new prices or choose another table before they pay.
 */
const recheckCart = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (await dispatch(leaveSettledTable())) return false;
  const before = cartSnapshotOf(getState());
  await dispatch(updateCartOnChangeOutletConfig({ orderingMode: selectModeKeyToOrderIn(getState()) }));
  return isSameCartExceptNote(before, cartSnapshotOf(getState()));
};

/**
 * The checks for both "Make payment" and "Place order". `isHere` returns false once the guest has left the page where
 * they pressed the button.
 */
const checkBeforeCheckout =
  (isHere: () => boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // Wait for changes that were made just before the press.
    await dispatch(waitWhile((state) => isStepPending() || selectIsCartSyncing(state)));
    await dispatch(recheckIsOpen());
    const isSent = await dispatch(ensureInstructionsSent());
    // If the guest has left, they may be paying for something else by now.
    if (!isSent || !isHere()) return false;
    dispatch(setIsDineInTablePayment(false));
    if (!dispatch(checkObstacle())) return false;
    return dispatch(recheckCart());
  };

/** The press that is being handled. */
let currentPress: { isHere: () => boolean } | undefined;

/** Calls `handle`, unless an earlier press on the same page is still being handled. */
const ignoreSecondTap = async (handle: (isHere: () => boolean) => Promise<void>) => {
  if (currentPress?.isHere()) return;
  const press = { isHere: watchPage() };
  currentPress = press;
  try {
    await handle(press.isHere);
  } finally {
    // If the guest has left and pressed again elsewhere, that press is still being handled.
    if (currentPress === press) currentPress = undefined;
  }
};

const logCheckout = (): AppThunk => (_, getState) => {
  const { cartState, applicationState } = getState();
  const { currencyCode, eventLanguageId } = applicationState;
  void logPaymentInitiatedEvent({
    ...cartState,
    currencyCode,
    eventLanguageId,
    userHasMembership: selectIsClubMember(getState()),
  });
};

/** Handles a press on "Make payment". */
export const navigateToPaymentOptions = (): AppThunk<Promise<void>> => (dispatch) => {
  dispatch(toggleAddressSelectionModal(false));
  return ignoreSecondTap(async (isHere) => {
    if (!(await dispatch(checkBeforeCheckout(isHere)))) return;
    if (!(await dispatch(recheckAddress())) || !isHere()) return;
    navigationRef.navigate('payment-option-screen');
    dispatch(logCheckout());
  });
};

const placeOrder = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (selectIsOrderDetailLoading(getState())) return;
  dispatch(toggleCreateOrderLoaderModal(true));
  try {
    await dispatch(orderCart({ paymentMethodId: null }));
  } catch {
    // `orderCart` handles its own errors.
  } finally {
    dispatch(toggleCreateOrderLoaderModal(false));
  }
};

/** Handles a press on "Place order", the button for amounts that aren't paid online. */
export const processPlaceOrder = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const { netTotal: agreedTotal } = selectChargesAndAmount(getState());
  return ignoreSecondTap(async (isHere) => {
    if (!(await dispatch(checkBeforeCheckout(isHere)))) return;
    dispatch(logCheckout());
    if (!(await dispatch(recheckAddress())) || !isHere()) return;
    // If the cart or its total has changed since the press, the guest has to see the new total first.
    if (isStepPending() || selectIsCartOutOfSync(getState())) return;
    if (selectChargesAndAmount(getState()).netTotal !== agreedTotal) return;
    await dispatch(placeOrder());
  });
};
