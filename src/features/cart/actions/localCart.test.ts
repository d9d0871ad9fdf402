import { actionDispatcher } from '@/store/actionDispatcher';
import { setDeliveryAddress } from '@/store/setters/location';
import { toggleCartUpdateModal, toggleDecrementCustomizationModal } from '@/store/setters/modals';
import { store } from '@/store/store';
import { addToCart } from './addToCart';
import { clearLocalCart } from './clearLocalCart';
import { onCartUpdateException } from './onCartUpdateException';
import { removeFromCart } from './removeFromCart';
import { removeUpsellingItem } from './removeUpsellingItem';

const { dispatch } = store;
const roll = { id: 1, price: 90, translation: { 1: { title: 'Paneer Roll' } } };
const hot = { 5: [{ choice_id: 1, name: 'Hot', group_name: 'Spice', choicePrice: 10 }] };
const hotRoll = { ...roll, amount: 100, customizations: hot };

const cart = () => store.getState().cartState;
const isSheetOpen = () => store.getState().uiModalsState.isShowDecrementCustomizationModal;

beforeEach(() => dispatch(clearLocalCart()));

test('the sheet for removing customised units closes once the last one is removed', async () => {
  await dispatch(addToCart(roll));
  await dispatch(addToCart(hotRoll));
  expect(cart().cartItems[' 1']).toMatchObject({ title: 'Paneer Roll', total_quantity: 2, total_amount: 190 });
  dispatch(actionDispatcher('SET_CART_ID', 7));
  dispatch(toggleDecrementCustomizationModal({ isVisible: true }));

  await dispatch(removeFromCart({ itemToRemove: roll }));
  expect([isSheetOpen(), cart().cartId]).toEqual([true, 7]);
  await dispatch(removeFromCart({ itemToRemove: hotRoll, customizationIndex: 0 }));
  expect([isSheetOpen(), cart().cartId, cart().cartItems]).toEqual([false, null, {}]);
});

test('deselecting a suggested dish removes all units with the same choices', async () => {
  for (const item of [roll, hotRoll, hotRoll]) await dispatch(addToCart(item));
  await dispatch(removeUpsellingItem({ itemToRemove: hotRoll, customizationIndex: 0 }));
  expect(cart().cartItems[' 1']).toMatchObject({ total_quantity: 1, total_amount: 90 });
  // An index of -1 removes the plain units.
  await dispatch(addToCart(hotRoll));
  await dispatch(removeUpsellingItem({ itemToRemove: hotRoll, customizationIndex: -1 }));
  expect(cart().cartItems[' 1']).toMatchObject({ quantity: 0, total_quantity: 1, total_amount: 100 });
});

test('clearing the cart also clears its delivery address', async () => {
  await dispatch(addToCart(roll));
  dispatch(setDeliveryAddress({ id: 3 } as never));
  dispatch(toggleCartUpdateModal({ isVisible: true, itemIdToUpdate: 'CREATING_CART' }));
  await dispatch(clearLocalCart());
  const { locationState, uiModalsState } = store.getState();
  expect(locationState.deliveryAddress).toBeNull();
  expect(uiModalsState.itemIdToUpdate).toBe('');
  expect(cart()).toMatchObject({ cartItems: {}, isInvalidDeliveryAddress: true });
});

test('the guest can’t pay after an unexpected error in the cart', async () => {
  await dispatch(onCartUpdateException({ error: new Error('broken'), function: 'createCart' }));
  expect(cart()).toMatchObject({ isCartError: true, isRiderUnavailable: true });
});
