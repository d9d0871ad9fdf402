import type { OrderingModeKey, OrderingModeTabs } from '@/constants/records/outlet';
import { selectModeKeyToOrderIn, selectOrderingModeTabs } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { isMenuViewReady, menuViewFor } from '../rules/menuViewFor';

export interface CategoryListOptions {
  /** Replaces the selected ordering mode. Takes precedence over `orderingMode`. */
  activeOrderingMode?: OrderingModeKey;
  orderingMode?: OrderingModeKey;
  activeOrderingModesAsKeyValues?: OrderingModeTabs;
}

const viewParamsOf = (state: RootState, options: CategoryListOptions) => {
  const { menu, languageId, isEnableBestSellingCategorySuggestion } = state.applicationState;
  const tabs = options.activeOrderingModesAsKeyValues ?? selectOrderingModeTabs(state);
  const modeKey = options.activeOrderingMode ?? options.orderingMode ?? selectModeKeyToOrderIn(state);
  const tab = tabs[modeKey] ?? {};
  const isBestSellingFirst = Number(isEnableBestSellingCategorySuggestion) === 1;
  return menu && { menu, tab, languageId, isBestSellingFirst, now: new Date() };
};

/** The selected outlet's menu for the current ordering mode and time. `undefined` until the menu is loaded. */
export const currentMenuView = (state: RootState, options: CategoryListOptions = {}) => {
  const params = viewParamsOf(state, options);
  return params && menuViewFor(params);
};

/** True if there is a menu, but `currentMenuView` would have to build its view first. */
export const selectMustBuildMenuView = (state: RootState, options: CategoryListOptions = {}) => {
  const params = viewParamsOf(state, options);
  return Boolean(params && !isMenuViewReady(params));
};
