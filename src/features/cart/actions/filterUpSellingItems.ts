import { report } from '@/api/report';
import type { MenuItemView } from '@/constants/records/menuViews';
import { upSellingDishes } from '@/features/menu/rules/upSellingDishes';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const readDishes = (state: RootState): MenuItemView[] => {
  try {
    const view = currentMenuView(state);
    return view ? upSellingDishes(view.categoryList, view.findDish) : [];
  } catch (error) {
    report('filterUpSellingItems', error);
    return [];
  }
};

/** Updates the dishes that the cart screen suggests. */
export const filterUpSellingItems = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(actionDispatcher('FETCH_UP_SELLING_ITEM_LIST_START'));
  dispatch(actionDispatcher('FETCH_UP_SELLING_ITEM_LIST_COMPLETE', readDishes(getState())));
};
