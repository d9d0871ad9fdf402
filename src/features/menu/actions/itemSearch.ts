import { actionDispatcher } from '@/store/actionDispatcher';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCategoryList } from '@/store/slices/categoriesState';
import type { SearchResultGroup } from '@/store/slices/searchState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { makeSearchable, searchMenu } from '../rules/searchMenu';
import { currentMenuView } from '../selectors/currentMenuView';

export const startSearching = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('SEARCH_START'));
};

/** Finds nothing if there is no menu, or if it is damaged. */
const findDishes = (state: RootState, text: string): SearchResultGroup[] => {
  try {
    const view = currentMenuView(state);
    return view ? searchMenu(view, text, selectLanguageId(state)) : [];
  } catch {
    return [];
  }
};

/** Searches the menu on the phone, without asking the server. Expects trimmed text. */
export const filterSearchItem =
  (text: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('SEARCH_START'));
    dispatch(actionDispatcher('SEARCH_COMPLETE', findDishes(getState(), text)));
  };

/** Makes the first search fast. Prepares one category at a time, so that the screen's transition stays smooth. */
export const prepareSearch = (): AppThunk<Promise<void>> => async (_, getState) => {
  const view = currentMenuView(getState());
  if (!view) return;
  for (const category of view.categoryList) {
    await new Promise((resolve) => setTimeout(resolve));
    makeSearchable(view, category, selectLanguageId(getState()));
  }
};

const SUGGESTION_COUNT = 2;

/** Stores the categories that the search screen suggests before the guest types. */
export const fetchPopularSearchedItems = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const visibleCategories = selectCategoryList(getState()).filter(
    ({ hidden_for_restaurant }) => !hidden_for_restaurant,
  );
  const suggestions = visibleCategories.slice(0, SUGGESTION_COUNT);
  dispatch(actionDispatcher('FETCH_POPULAR_SEARCHED_ITEM_COMPLETE', suggestions));
};

export const cancelSearchRequest = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('CANCEL_SEARCH_REQUEST'));
};
