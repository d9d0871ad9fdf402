import type { OrderingModeKey, OrderingModeTabs } from '@/constants/records/outlet';
import { selectKeyToOrderIn, selectOrderingModeTabs } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { isMenuViewReady, menuViewFor } from '../rules/menuViewFor';

export interface CategoryListOptions {
  /** Another ordering mode than the selected one. The first that is given counts. */
  activeOrderingMode?: OrderingModeKey;
  orderingMode?: OrderingModeKey;
  activeOrderingModesAsKeyValues?: OrderingModeTabs;
}

const questionOf = (state: RootState, options: CategoryListOptions) => {
  const { menu, languageId, isEnableBestSellingCategorySuggestion } = state.applicationState;
  const tabs = options.activeOrderingModesAsKeyValues ?? selectOrderingModeTabs(state);
  const tab = tabs[options.activeOrderingMode ?? options.orderingMode ?? selectKeyToOrderIn(state)] ?? {};
  const isBestSellingFirst = Number(isEnableBestSellingCategorySuggestion) === 1;
  return menu && { menu, tab, languageId, isBestSellingFirst, now: new Date() };
};

/** The selected outlet's menu as the guest can order from it now; nothing before there is one. */
export const currentMenuView = (state: RootState, options: CategoryListOptions = {}) => {
  const question = questionOf(state, options);
  return question && menuViewFor(question);
};

/** There is a menu, but its view has still to be worked out. */
export const selectIsMenuViewDue = (state: RootState, options: CategoryListOptions = {}) => {
  const question = questionOf(state, options);
  return Boolean(question && !isMenuViewReady(question));
};
