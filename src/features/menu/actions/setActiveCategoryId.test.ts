import { act } from '@testing-library/react';
import type { CachedMenu } from '@/constants/records/menu';
import type { OrderingModeTabs } from '@/constants/records/outlet';
import { navigationRef } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { category, dish, inMode } from '../rules/menu.fixture';
import { filterCategoriesAndUpSellingItems } from './filterCategoriesAndUpSellingItems';
import { filterCategoryItems } from './filterCategoryItems';
import { filterFeaturedItemsDetail } from './homeItems';
import { setActiveCategoryId } from './setActiveCategoryId';

const [DELIVERY, PICK_UP] = [1, 2];
const everywhere = [...inMode(), ...inMode({ restaurant_ordering_mode_id: PICK_UP })];
const open = { next_opening_time: '2020-01-01T00:00:00' };
const tabs = {
  delivery: { key: 'delivery', orderingModeId: DELIVERY, ...open },
  takeaway: { key: 'takeaway', orderingModeId: PICK_UP, ...open },
} as OrderingModeTabs;

const items = [dish(1), dish(2, {}, { item_ordering_mode_details: everywhere })];
const menu: CachedMenu = {
  items,
  best_selling_items: items,
  categories: [category(7, [1]), category(8, [2], { ordering_modes: everywhere })],
  featured_items: [dish(1, { hidden: 1 })],
};

const selectMode = (mode: 'delivery' | 'takeaway') =>
  store.dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', mode));

const shown = () => {
  const { categoryList, categoryDetails, categoryItems } = store.getState().categoriesState;
  const [lists, dishes] = [categoryList.map(({ id }) => id), categoryItems.map(({ id }) => id)];
  return { lists, open: categoryDetails?.category_id, dishes };
};

/** Long enough for the menu to be built. */
const pause = () => act(() => new Promise((resolve) => setTimeout(resolve, 60)));

const stack = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

beforeEach(() => {
  store.dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', tabs));
  store.dispatch(actionDispatcher('FETCH_MENU_COMPLETE', { ...menu }));
  selectMode('delivery');
});

test('opening two categories in a row shows the second one', async () => {
  void store.dispatch(setActiveCategoryId(7));
  void store.dispatch(setActiveCategoryId('8'));
  await pause();
  expect(shown()).toEqual({ lists: [7, 8], open: 8, dishes: [2] });
});

test("a menu built for the previous ordering mode doesn't replace the current one", async () => {
  const slow = store.dispatch(filterCategoriesAndUpSellingItems({ orderingMode: 'delivery' }));
  selectMode('takeaway');
  await store.dispatch(filterCategoriesAndUpSellingItems());
  await slow;
  expect(shown().lists).toEqual([8]);
  // Home has to show the new mode's dishes too, because guests can change the mode in the cart.
  expect(store.getState().categoriesState.bestSellerItems.map(({ id }) => id)).toEqual([2]);
});

/** Simulates switching the ordering mode in the cart, with a category open behind it. */
const changeMode = async (mode: 'delivery' | 'takeaway', categoryId: number) => {
  selectMode(mode);
  await act(async () => {
    await store.dispatch(filterCategoriesAndUpSellingItems());
    await store.dispatch(filterCategoryItems({ categoryId, resetNavigationStateOnError: true }));
  });
};

test('a category screen closed by switching the mode reopens once its category is available again', async () => {
  openNavigator(['home', 'category-detail-screen', 'cart-detail']);
  act(() => {
    navigationRef.navigate('category-detail-screen', { categoryId: 7 });
    navigationRef.navigate('cart-detail');
  });
  await changeMode('takeaway', 7);
  expect(stack()).toEqual(['home', 'cart-detail']);
  expect(shown()).toMatchObject({ open: undefined, dishes: [] });
  // If the category is still unavailable after another change, its screen must not be forgotten.
  await changeMode('takeaway', 7);
  await changeMode('delivery', 7);
  expect(stack()).toEqual(['home', 'category-detail-screen', 'cart-detail']);
  expect(shown()).toMatchObject({ open: 7, dishes: [1] });

  await act(() => store.dispatch(filterFeaturedItemsDetail()));
  expect(stack()).toContain('category-detail-screen');
  expect(store.getState().categoriesState.featuredItems).toEqual([]);
});

test("a closed category screen isn't restored if the guest has opened another page", async () => {
  openNavigator(['home', 'category-detail-screen', 'cart-detail']);
  act(() => navigationRef.navigate('category-detail-screen', { categoryId: 7 }));
  await changeMode('takeaway', 7);
  act(() => navigationRef.navigate('cart-detail'));
  await changeMode('delivery', 7);
  expect(stack()).toEqual(['home', 'cart-detail']);
});
