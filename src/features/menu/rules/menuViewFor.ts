import { buildMenuView, type MenuView, type MenuViewParams } from './buildMenuView';
import { hoursKeyOf } from './sharedHours';

/** The view that was built last. Kept, because building one is slow. */
let latest: { params: MenuViewParams; view: MenuView } | undefined;

const areSameExceptTime = (one: MenuViewParams, other: MenuViewParams) =>
  one.menu === other.menu &&
  one.languageId === other.languageId &&
  one.isBestSellingFirst === other.isBestSellingFirst &&
  one.tab.orderingModeId === other.tab.orderingModeId &&
  hoursKeyOf(one.tab) === hoursKeyOf(other.tab);

/** Most views stay valid for hours, until a dish or an offer becomes available or unavailable. */
const findReadyView = (params: MenuViewParams) => {
  if (!latest || !areSameExceptTime(params, latest.params)) return undefined;
  return latest.view.isValidAt(params.now) ? latest.view : undefined;
};

/** True if `menuViewFor` can return the latest view instead of building a new one. */
export const isMenuViewReady = (params: MenuViewParams) => Boolean(findReadyView(params));

/**
 * The menu for an ordering mode and a time. Returns the same view, with the same records, until something in the view
 * changes.
 */
export const menuViewFor = (params: MenuViewParams): MenuView => {
  const readyView = findReadyView(params);
  if (readyView) return readyView;
  const view = buildMenuView(params);
  latest = { params, view };
  return view;
};
