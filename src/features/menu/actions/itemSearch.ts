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

const resultsOf = (state: RootState, text: string): SearchResultGroup[] => {
  try {
    const view = currentMenuView(state);
    return view ? searchMenu(view, text, selectLanguageId(state)) : [];
  } catch {
    return [];
  }
};

/** Expects trimmed text. Stores the results synchronously. */
export const filterSearchItem =
  (text: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(actionDispatcher('SEARCH_START'));
    dispatch(actionDispatcher('SEARCH_COMPLETE', resultsOf(getState(), text)));
  };

const POPULAR_ENTRIES = 2;

/** Prepares one category at a time, so that the screen's transition stays smooth. */
const prepareSearch = (): AppThunk<Promise<void>> => async (_, getState) => {
  const view = currentMenuView(getState());
  for (const category of view?.categoryList ?? []) {
    await new Promise((resolve) => setTimeout(resolve));
    if (view) makeSearchable(view, category, selectLanguageId(getState()));
  }
};

/** Stores the suggestions that are shown before the guest types, and prepares the menu for searching. */
export const fetchPopularSearchedItems = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const popular = selectCategoryList(getState()).filter(({ hidden_for_restaurant }) => !hidden_for_restaurant);
  dispatch(actionDispatcher('FETCH_POPULAR_SEARCHED_ITEM_COMPLETE', popular.slice(0, POPULAR_ENTRIES)));
  await dispatch(prepareSearch());
};

export const cancelSearchRequest = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(actionDispatcher('CANCEL_SEARCH_REQUEST'));
};
