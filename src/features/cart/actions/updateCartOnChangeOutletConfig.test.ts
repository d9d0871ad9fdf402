import { DELIVERY_MODE, DINE_IN_MODE, PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderingModeKey } from '@/constants/records/outlet';
import { fetchMenu } from '@/features/menu/actions/fetchMenu';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { cartItemOf, pricedItem } from '@/features/menu/rules/pricedItem';
import { applyOutletSettings } from '@/features/outlets/actions/applyOutletSettings';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { addToCart } from './addToCart';
import { openRestaurant } from './restaurant.fixture';
import { updateCartOnChangeOutletConfig } from './updateCartOnChangeOutletConfig';

const { dispatch, getState } = store;
const bagel = 1107;

/**
 * Sets up an outlet where guests can pay at their table, but not order there. Adds a bagel to the cart, and then
 * removes it from the menu.
 */
const openBistro = async () => {
  const { world } = await openRestaurant();
  const [outlet, menu] = [world.state.outlets[1], world.state.menus[1]];
  const dish = currentMenuView(getState())?.findDish(bagel);
  if (!outlet || !menu || !dish) throw new Error('The demo restaurant has changed');
  const ordering_modes_tabs = outlet.ordering_modes_tabs?.filter(({ tab }) => tab !== DINE_IN_MODE);
  dispatch(applyOutletSettings({ outlet: { ...outlet, ordering_modes_tabs } }));
  await dispatch(addToCart(cartItemOf(pricedItem(dish, false), 1)));
  menu.items = menu.items?.filter(({ id }) => id !== bagel);
  await dispatch(fetchMenu({ outletId: outlet.outlet_id }));
};

test.each<[string, OrderingModeKey, boolean, number]>([
  ['is removed from the cart', DELIVERY_MODE, false, 0],
  ['stays while the guest is on the tab that only takes table payments', DINE_IN_MODE, false, 1],
  ['stays while the guest is being asked whether they will collect the order', PICK_UP_MODE, true, 1],
])('a dish that is no longer served %s', async (_, mode, isVisible, left) => {
  await openBistro();
  dispatch(setSelectedDeliveryOption(mode));
  dispatch(actionDispatcher('TOGGLE_TAKE_AWAY_INFO_MODAL', { isVisible }));
  await dispatch(updateCartOnChangeOutletConfig());
  expect(Object.keys(getState().cartState.cartItems)).toHaveLength(left);
});
