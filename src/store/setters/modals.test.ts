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
  ['stays away from guests who do not want it', 'cart-detail', true, closed, asked, closed],
  ['closes for them as for others', 'home', true, open, { isVisible: false, isUpdateCart: false }, closed],
  ['closes on any other screen, even when asked to open', 'profile', false, open, asked, closed],
])('the take-away notice %s', (_, screen, isUnwanted, before, notice, after) => {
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

test('a pair for an offer keeps its first dish and the latest second one', () => {
  const dish = (id: number) => ({ id }) as PricedItem;
  [1, 2, 3].forEach((id) => store.dispatch(setCoupledOfferItems(dish(id))));
  expect(store.getState().uiModalsState.coupledOfferItems).toEqual({ coupled_item1: dish(1), coupled_item2: dish(3) });
  store.dispatch(resetCoupledOfferItems());
  store.dispatch(setCoupledOfferItems(dish(4)));
  expect(store.getState().uiModalsState.coupledOfferItems).toEqual({ coupled_item1: dish(4) });
});

test('the news of a discount, which waits until the guest is in the cart again, ends with that cart', () => {
  const appliedDiscountInfo = { amount: 89, offerCode: 'WELCOME20' };
  store.dispatch(toggleDiscountAppliedPopUp({ isVisible: true, appliedDiscountInfo }));
  store.dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', {}));
  expect(store.getState().uiModalsState.isVisibleAppliedDiscountPopUp).toBe(false);
});
