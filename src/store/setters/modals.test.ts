import { actionDispatcher } from '../actionDispatcher';
import type { PricedItem } from '../slices/modals/itemModals';
import { persistor, store } from '../store';
import { setCurrentActiveScreen } from './application';
import {
  resetCoupledOfferItems,
  setCoupledOfferItems,
  setDoNotShowTakeAwayInfoModal,
  toggleDiscountAppliedPopUp,
  toggleTakeAwayInfoModal,
} from './modals';

beforeAll(() => persistor.whenReady());

const sendCart = () => undefined;
const asked = { isVisible: true, isUpdateCart: true, functionToUpdateCart: sendCart };
const open = [true, true, sendCart];
const closed = [false, false, undefined];

test.each([
  ['opens on the cart screen', 'cart-detail', false, closed, asked, open],
  ['stays closed for guests who have opted out of it', 'cart-detail', true, closed, asked, closed],
  [
    'closes even if the guest has opted out of it',
    'home',
    true,
    open,
    { isVisible: false, isUpdateCart: false },
    closed,
  ],
  ['closes on other screens, even if it is told to open', 'profile', false, open, asked, closed],
])('the takeaway notice %s', (_, screen, isUnwanted, before, notice, after) => {
  store.dispatch(setCurrentActiveScreen('home'));
  store.dispatch(setDoNotShowTakeAwayInfoModal(false));
  store.dispatch(toggleTakeAwayInfoModal(before === open ? asked : { isVisible: false, isUpdateCart: false }));
  store.dispatch(setCurrentActiveScreen(screen));
  store.dispatch(setDoNotShowTakeAwayInfoModal(isUnwanted));

  store.dispatch(toggleTakeAwayInfoModal(notice));

  const { isVisibleTakeAwayInfoModal, isUpdateCartOnChangeOutlet, functionToUpdateCart } =
    store.getState().uiModalsState;
  expect([isVisibleTakeAwayInfoModal, isUpdateCartOnChangeOutlet, functionToUpdateCart]).toEqual(after);
});

test('a third dish replaces the second one of a pair', () => {
  const dish = (id: number) => ({ id }) as PricedItem;
  [1, 2, 3].forEach((id) => store.dispatch(setCoupledOfferItems(dish(id))));
  expect(store.getState().uiModalsState.coupledOfferItems).toEqual({ coupled_item1: dish(1), coupled_item2: dish(3) });
  store.dispatch(resetCoupledOfferItems());
  store.dispatch(setCoupledOfferItems(dish(4)));
  expect(store.getState().uiModalsState.coupledOfferItems).toEqual({ coupled_item1: dish(4) });
});

test('emptying the cart closes the message about its discount', () => {
  const appliedDiscountInfo = { amount: 89, offerCode: 'WELCOME20' };
  store.dispatch(toggleDiscountAppliedPopUp({ isVisible: true, appliedDiscountInfo }));
  store.dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', {}));
  expect(store.getState().uiModalsState.isVisibleAppliedDiscountPopUp).toBe(false);
});
