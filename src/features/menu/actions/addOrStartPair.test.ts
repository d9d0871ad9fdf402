import type { MenuCategory, ModeDetail } from '@/constants/records/menu';
import type { OrderingModeTabs } from '@/constants/records/outlet';
import { getTotalCartItemsCount } from '@/features/cart/rules/cartTotals';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { category, dish, inMode } from '../rules/menu.fixture';
import { pricedItem } from '../rules/pricedItem';
import { currentMenuView } from '../selectors/currentMenuView';
import { addOrStartPair } from './addOrStartPair';
import { forgetPairAndReopenCategory } from './forgetPairAndReopenCategory';

const { dispatch, getState } = store;
const allDay = {
  timeslots: [{ day_of_week: 1, start_time: '00:00:00', end_time: '23:59:59' }],
  time_slot_setting: 'same_time_slot_for_all_days',
};
const tabs = { delivery: { key: 'delivery', orderingModeId: 1, ...allDay } } as OrderingModeTabs;
const offer = {
  offer_type: 'coupled_offer',
  active: true,
  ordering_modes: inMode(),
  coupled_categories: [{ primary_category_id: 7, secondary_category_id: 8, module_name: 'items', module_id: 1 }],
};
const hidden = { hidden_for_outlet: 1 } as const;

const shown = () => {
  const { categoryDetails, categoryItems } = getState().categoriesState;
  return [categoryDetails?.category_id, categoryItems.length];
};
const pause = () => new Promise((resolve) => setTimeout(resolve, 60));

test.each<[string, Partial<MenuCategory>, ModeDetail, boolean]>([
  ['opens the category of the second dish', {}, {}, true],
  ['opens the category of the second dish even if that category is hidden', hidden, {}, true],
  ['adds only this dish if the second one is sold out', {}, { stock: 0 }, false],
  ["adds only this dish if the ordering mode lacks the second one's category", { ordering_modes: [] }, {}, false],
])('adding a dish that is sold in pairs %s', async (_, partners, partner, isPair) => {
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', {}));
  dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', tabs));
  const categories = [category(7, [1], hidden), category(8, [2], partners)];
  const menu = { items: [dish(1), dish(2, partner)], categories, offers: [offer] };
  dispatch(actionDispatcher('FETCH_MENU_COMPLETE', menu));
  const first = currentMenuView(getState())?.findDish(1, 7);
  if (!first) throw new Error('The menu lacks its first dish');

  await dispatch(addOrStartPair(pricedItem(first, false)));
  await pause();
  expect(getTotalCartItemsCount(getState().cartState)).toBe(isPair ? 0 : 1);
  expect(getState().uiModalsState.isVisibleCoupledOfferModal).toBe(isPair);
  if (!isPair) return;
  expect(shown()).toEqual([8, 1]);

  // The first dish's category opens again, even though it is hidden.
  await dispatch(forgetPairAndReopenCategory());
  await pause();
  expect(shown()).toEqual([7, 1]);
});
