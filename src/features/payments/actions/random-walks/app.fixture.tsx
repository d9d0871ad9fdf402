import { act, cleanup } from '@testing-library/react';
import { cloneDeep } from 'es-toolkit/object/cloneDeep';
import { Provider } from 'react-redux';
import type { CartItems } from '@/constants/records/cart';
import type { FlowName } from '@/constants/records/purchase';
import type { OutletTable } from '@/constants/records/table';
import { cartSnapshotOf } from '@/features/cart/selectors/cartSync';
import { applyTableSession } from '@/features/orders/actions/fetchDineInOrders';
import { navigationRef, routeInFront } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import type { RouteName } from '@/shell/routes';
import { actionDispatcher } from '@/store/actionDispatcher';
import { togglePaymentWebViewModal, toggleTransactionFailedModal } from '@/store/setters/modals';
import {
  setBillPaymentAmount,
  setIsClubMembershipFlow,
  setIsDineInBillPaymentFlow,
  setIsDineInTablePayment,
  setIsVoucherPaymentAmount,
  setIsVoucherPaymentFlow,
  setMembershipIdTierAndPrice,
} from '@/store/setters/payments';
import { selectMayHaveBeenPaid } from '@/store/slices/cartState';
import { store } from '@/store/store';
import type { AppThunk } from '@/store/thunk';
import { cartWith, fillCart, newCart, serverCartOf } from '../../../../../stand-in/carts/carts';
import { placeOrder } from '../../../../../stand-in/orders/placeOrder';
import { sessionDetails } from '../../../../../stand-in/orders/sessions';
import type { World } from '../../../../../stand-in/worlds';
import { useIsPaymentLate } from '../../components/useIsPaymentLate';
import { useOptionLoad } from '../../components/useOptionLoad';
import { usePaymentCartSync } from '../../components/usePaymentCartSync';
import { usePaymentEvents } from '../../components/usePaymentEvents';
import { paymentViaNewCard, paymentViaSavedCard } from '../cardPayments';
import { orderCart } from '../createOrder';
import { paymentViaHDFCGetway } from '../hostedPayment';
import { initiatePaytmTransaction } from '../initiatePaytmTransaction';
import { onSelectBank, paymentWithUpiApp, proceedUPIPayment } from '../paytmPayments';
import { processPaytmWalletTransaction } from '../walletPayment';

// The parts of the app that payments need, without the real screens.

const { dispatch, getState } = store;

const Options = () => {
  useOptionLoad();
  usePaymentCartSync();
  usePaymentEvents();
  return useIsPaymentLate() ? 'late' : null;
};
export const isLate = () => document.body.textContent.includes('late');
const OptionsScreen = () => (
  <Provider store={store}>
    <Options />
  </Provider>
);

const routes: RouteName[] = [
  'home',
  'cart-detail',
  'payment-option-screen',
  'order-placed-screen',
  'dine-in-orders-screen',
  'dine-in-paymentSuccess-screen',
  'club-member-success-screen',
];

export const route = () => routeInFront()?.name;
export const later = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

const burgers = (quantity: number): CartItems => ({
  ' 1101': {
    title: 'Smoky Paneer Burger',
    price: 219,
    membership_price: null,
    quantity,
    total_quantity: quantity,
    total_amount: 219 * quantity,
  },
});
const items = burgers(1);

const cartTerms = {
  device_id: 1,
  outlet_id: 1,
  ordering_mode_id: 2,
  special_instructions: '',
  use_reward_points: false,
};

/** Changes the cart on the phone and on the server. If the server's copy may have been paid for, creates a new one. */
const putCart = (world: World, quantity = 1) => {
  const { cartId, modeId, table } = cartSnapshotOf(getState());
  const cart = cartId && !selectMayHaveBeenPaid(getState()) ? cartWith(world, cartId) : newCart(world, cartTerms);
  Object.assign(cart, { ordering_mode_id: modeId, table_id: table?.id, session_id: table?.sessionId });
  fillCart(world, cart, burgers(quantity), 'en');
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', burgers(quantity)));
  dispatch(actionDispatcher('SET_CART_ID', cart.cart_id));
  dispatch(actionDispatcher('SET_CART_UUID', cart.token));
  const netTotal = Number(serverCartOf(world, cart).net_total);
  dispatch(actionDispatcher('SET_CART_CHARGES_AND_AMOUNT', { netTotal, MinimumAmountToPayOnline: 1 }));
  dispatch(actionDispatcher('SET_PRICED_CART', cartSnapshotOf(getState())));
};

/** Changes the quantity. A quantity of 1 simulates replacing the only dish, which empties the cart in between. */
export const changeCart = (world: World, quantity: number) => {
  if (quantity === 1) dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', {}));
  putCart(world, quantity);
  return `has ${quantity} in the cart`;
};

/** Changes only the phone's cart, as if a press in the menu took effect after the payment methods have opened. */
export const changeCartLate = (quantity: number) => {
  dispatch(actionDispatcher('CART_EDITED', burgers(quantity)));
  return `has ${quantity} in the cart, not yet sent to the server`;
};

/** Seats the guest at a table where the previous party's bill is still open. The app then syncs the cart by itself. */
export const sitDown = (table: OutletTable) => {
  table.current_session = { id: 7 };
  const tab = { key: 'dine_in', restaurantOrderingMode: 'fine_dine', orderingModeId: 3 } as never;
  dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', { dine_in: tab }));
  dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', 'dine_in'));
  dispatch(actionDispatcher('UPDATE_CURRENT_USERS_DINE_ORDERS', {}));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', cloneDeep(table)));
};

export const logInAs = (world: World, id: number) => {
  const { customer, token = null } = world.state.guest;
  const login = { userData: { ...customer, id }, authToken: token, isclubMembership: false, membership: false };
  dispatch(actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', login));
  return `guest ${id} logs in`;
};

/** What each flow's own screen does before it opens the payment methods. */
const prepare: Record<FlowName, (world: World) => void> = {
  cart: () => void dispatch(setIsDineInTablePayment(false)),
  table: (world) => {
    for (let count = 0; count < 2; count += 1) {
      const cart = newCart(world, { ...cartTerms, ordering_mode_id: 3, table_id: 'RIVER1' });
      fillCart(world, cart, items, 'en');
      placeOrder(world, { cartId: cart.cart_id, paymentMethod: 'PAY_LATTER', isPaid: false });
    }
    const session = sessionDetails(world, { sessionId: '', page: 1, per_page: 10 });
    dispatch(applyTableSession(cloneDeep(session!), { pageNumberToFetch: 1 }));
    dispatch(setIsVoucherPaymentFlow(false));
    dispatch(setIsDineInTablePayment(true));
  },
  bill: () => {
    dispatch(setIsDineInBillPaymentFlow(true));
    dispatch(setBillPaymentAmount({ billAmount: '350', grandTotal: '350.00', netAmount: '350.00' }));
  },
  club: () => {
    dispatch(setIsDineInBillPaymentFlow(false));
    dispatch(setIsClubMembershipFlow(true));
    dispatch(
      setMembershipIdTierAndPrice({ club_membership_tier_id: 1, club_membership_id: 1, club_membership_price: 149 }),
    );
  },
  voucher: (world) => {
    world.state.voucherPasses = [{ id: 7, price: 499 }];
    dispatch(actionDispatcher('GET_VOUCHER_CUSTOMER_DETAIL_COMPLETED', { membership: { id: 7, price: 499 } }));
    dispatch(setIsVoucherPaymentFlow(true));
    dispatch(setIsVoucherPaymentAmount('499'));
  },
};

const hostedPage = (): AppThunk<Promise<void>> => () => {
  dispatch(actionDispatcher('SET_SELECTED_PAYMENT_OPTION', 41));
  return dispatch(paymentViaHDFCGetway({ token: null }));
};

/** Links the wallet first, which opens the transaction that is then paid. */
const wallet = (): AppThunk<Promise<void>> => async () => {
  const payment_method_id = 25;
  await dispatch(initiatePaytmTransaction({ payment_method_id }));
  await dispatch(processPaytmWalletTransaction({ payment_method_id }));
};

const all: FlowName[] = ['cart', 'table', 'bill', 'club', 'voucher'];
const cardFlows: FlowName[] = ['cart', 'table', 'bill'];

interface Method {
  isFor: FlowName[];
  /** The guest doesn't have to approve the payment after starting it. */
  isUnasked?: boolean;
  start: () => AppThunk<unknown>;
}

export const methods = {
  'UPI id': { isFor: all, start: () => proceedUPIPayment({ payer_account: 'a@b', payment_method_id: 22 }) },
  'UPI app': {
    isFor: all,
    start: () => paymentWithUpiApp({ paymentMethodId: 21, pspApp: 'MangoMoney', osType: 'android' }),
  },
  bank: { isFor: all, start: () => onSelectBank({ channelName: 'Bank', channelCode: 'B', paymentMethodId: 26 }) },
  'new card': {
    isFor: cardFlows,
    isUnasked: true,
    start: () =>
      paymentViaNewCard({
        cardNo: '4242 4242 4242 4242',
        expMonth: '12',
        expYear: '40',
        cvc: '123',
        paymentMethodId: 31,
      }),
  },
  'saved card': {
    isFor: cardFlows,
    start: () => paymentViaSavedCard({ id: 72, payment_method_id: 'pm_mastercard', paymentMethodId: 31 }),
  },
  'hosted page': { isFor: ['cart'], start: hostedPage },
  wallet: { isFor: ['cart'], start: wallet },
  cash: { isFor: ['cart'], isUnasked: true, start: () => orderCart({ paymentMethodId: 1 }) },
} satisfies Record<string, Method>;

export const methodsFor = (flow: FlowName) =>
  Object.entries<Method>(methods).filter(([, { isFor }]) => isFor.includes(flow));

export const setOnline = (isOnline: boolean) => {
  dispatch(actionDispatcher('SET_APP_INTERNET_STATUS', isOnline));
  dispatch(actionDispatcher('SET_IS_INTERNET_REACHABLE', isOnline));
};

export const openPaymentScreen = (world: World, flow: FlowName) => {
  dispatch(actionDispatcher('CLEAR_PAYMENT_STATE'));
  if (flow === 'table') dispatch(setIsDineInTablePayment(true));
  else prepare[flow](world);
  act(() => navigationRef.navigate('payment-option-screen'));
};

const openScreens = () => openNavigator(routes, { 'payment-option-screen': OptionsScreen });

/** Closes and reopens the app. Clears what isn't stored, and everything that was waiting for a response. */
export const restart = (connect: () => void) => {
  cleanup();
  connect();
  dispatch(actionDispatcher('CLEAR_PAYMENT_STATE'));
  dispatch(actionDispatcher('CLEAR_CHECK_ORDER_STATUS_STATE'));
  dispatch(actionDispatcher('IS_PLACING_ORDER', false));
  dispatch(actionDispatcher('PLACED_ORDER_DETAIL_FAILURE'));
  dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', []));
  dispatch(toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true }));
  dispatch(togglePaymentWebViewModal(false));
  openScreens();
};

export const openApp = (world: World, flow: FlowName, isAtTable = false) => {
  const outlet = world.state.outlets[1]!;
  const tab = { key: 'takeaway', restaurantOrderingMode: 'takeaway', orderingModeId: 2 } as never;
  dispatch(actionDispatcher('CLEAR_PAYMENT_STATE'));
  dispatch(actionDispatcher('FETCH_NEAREST_OUTLET_COMPLETE', { selectedOutLet: outlet, selectedOutletCity: null }));
  dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', { takeaway: tab }));
  dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', 'takeaway'));
  logInAs(world, 501);
  setOnline(true);
  dispatch({ type: 'persist/REHYDRATE', key: 'ledgerState', payload: { payments: [] } } as never);
  dispatch(actionDispatcher('REGISTER_DEVICE_COMPLETE', { userDeviceId: cartTerms.device_id, signedKey: null }));
  dispatch(actionDispatcher('CLEAR_CART_STATE'));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', null));
  dispatch(actionDispatcher('FETCH_VOUCHER_CUSTOMER_DETAIL_COMPLETED', null));
  putCart(world);
  prepare[flow](world);
  if (isAtTable) sitDown(world.state.tables.RIVER1!);
  openScreens();
  act(() => navigationRef.navigate('payment-option-screen'));
};
