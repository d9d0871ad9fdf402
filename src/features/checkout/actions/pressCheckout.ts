import { DELIVERY_MODE } from '@/constants/appConstants';
import { logPaymentInitiatedEvent } from '@/engage/analyticsEvents';
import { updateCartOnChangeOutletConfig } from '@/features/cart/actions/updateCartOnChangeOutletConfig';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import {
  costTheSame,
  selectIsCartSyncing,
  selectIsCartOutOfSync,
  wantedCart,
} from '@/features/cart/selectors/wantedCart';
import { validateAddress } from '@/features/location/actions/validateAddress';
import { askWhetherOpen } from '@/features/menu/actions/askWhetherOpen';
import { onPressDisableQuantityView } from '@/features/menu/actions/onPressDisableQuantityView';
import { orderCart } from '@/features/payments/actions/createOrder';
import { label } from '@/shell/label';
import { navigationRef, watchPage } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { waitWhile } from '@/shell/waitWhile';
import { toggleAddressSelectionModal, toggleCreateOrderLoaderModal } from '@/store/setters/modals';
import { setIsDineInTablePayment } from '@/store/setters/payments';
import { selectKeyToOrderIn } from '@/store/slices/applicationState';
import { selectChargesAndAmount } from '@/store/slices/cartState';
import { selectDeliveryAddress } from '@/store/slices/locationState';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isStepPending } from '@/ui/items/useSteps';
import { checkoutObstacle } from '../rules/checkout';
import { readSituation } from '../selectors/readSituation';
import { ensureInstructionsSent } from './instructions';
import { leaveSettledTable } from './tableShift';

/** Tells the guest why it can't go on. The minimum stands above the button already. */
const isBlocked = (): AppThunk<boolean> => (dispatch, getState) => {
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
  return obstacle !== undefined;
};

/** The outlet may have stopped delivering to the address since it was chosen. The cart stays as it is about to be paid. */
const isDeliverable = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (selectKeyToOrderIn(getState()) !== DELIVERY_MODE) return true;
  const deliveryAddress = selectDeliveryAddress(getState());
  return dispatch(whileCartIsBusy('update-delivery-address', () => dispatch(validateAddress({ deliveryAddress }))));
};

/**
 * A dish may have been served until a minute ago, and the staff may have settled the table. Who hears that it is gone sees
 * the new bill before they pay; without their table they have to choose one.
 */
const isStillServed = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (await dispatch(leaveSettledTable())) return false;
  const before = wantedCart(getState());
  await dispatch(updateCartOnChangeOutletConfig({ orderingMode: selectKeyToOrderIn(getState()) }));
  return costTheSame(before, wantedCart(getState()));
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

/** Of the visit to the cart in which a press is under way. */
let isBusyPage = () => false;

/**
 * Two taps can come before the first has changed anything on the screen: they are one. Who has left the cart before
 * `proceed` has gone far has changed their mind: it can ask whether they are still there.
 */
const once =
  (proceed: (isHere: () => boolean) => Promise<void>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (isBusyPage()) return;
    const isHere = watchPage();
    isBusyPage = isHere;
    try {
      // The cart may have been changed just before the press.
      await dispatch(waitWhile((state) => isStepPending() || selectIsCartSyncing(state)));
      await dispatch(askWhetherOpen());
      // Who has left may be paying for something else by now.
      if (!(await dispatch(ensureInstructionsSent())) || !isHere()) return;
      dispatch(setIsDineInTablePayment(false));
      if (!dispatch(isBlocked()) && (await dispatch(isStillServed()))) await proceed(isHere);
    } finally {
      if (isBusyPage === isHere) isBusyPage = () => false;
    }
  };

/** A press on "Make payment". */
export const navigateToPaymentOptions = (): AppThunk<Promise<void>> => (dispatch) => {
  dispatch(toggleAddressSelectionModal(false));
  return dispatch(
    once(async (isHere) => {
      if (!(await dispatch(isDeliverable())) || !isHere()) return;
      navigationRef.navigate('payment-option-screen');
      dispatch(logCheckout());
    }),
  );
};

const placeOrder = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (selectIsOrderDetailLoading(getState())) return;
  dispatch(toggleCreateOrderLoaderModal(true));
  try {
    await dispatch(orderCart({ paymentMethodId: null }));
  } catch {
    // The guest has been told.
  } finally {
    dispatch(toggleCreateOrderLoaderModal(false));
  }
};

/** A press on "Place order", for an amount that is not paid online. */
export const processPlaceOrder = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const { netTotal: agreed } = selectChargesAndAmount(getState());
  return dispatch(
    once(async (isHere) => {
      dispatch(logCheckout());
      if (!(await dispatch(isDeliverable())) || !isHere()) return;
      // The cart costs another amount by now: the guest has to see it first.
      if (selectIsCartOutOfSync(getState()) || selectChargesAndAmount(getState()).netTotal !== agreed) return;
      await dispatch(placeOrder());
    }),
  );
};
