import type { CategoryListEntry } from '@/constants/records/menu';
import type { CategoryDetails, MenuItemView, SubCategoryView } from '@/constants/records/menuViews';
import { reducerOf } from './reducerOf';

/** The results in one category of the menu. */
export interface SearchResultGroup {
  searchResult: CategoryDetails;
  searchedCategoryItems: MenuItemView[];
  searchedSubCategoryItems: SubCategoryView[];
}

export interface SearchState {
  isSearching: boolean;
  searchedItemResults: SearchResultGroup[];
  isSearchRequestCanceled: boolean;
  /** Always false. If a search finds nothing, `searchedItemResults` is empty. */
  isNoSearchResultFound: boolean;
  /** Shown before the guest types. */
  popularSearchedItems: CategoryListEntry[];
  /** Always false, because the app picks the popular items itself, without a request. */
  isLoadingPopularSearchedItems: boolean;
}

export interface SearchPayloads {
  SEARCH_START: undefined;
  SEARCH_COMPLETE: SearchResultGroup[];
  CANCEL_SEARCH_REQUEST: undefined;
  FETCH_POPULAR_SEARCHED_ITEM_COMPLETE: CategoryListEntry[];
}

export const initialState: SearchState = {
  isSearching: false,
  searchedItemResults: [],
  isSearchRequestCanceled: false,
  isNoSearchResultFound: false,
  popularSearchedItems: [],
  isLoadingPopularSearchedItems: false,
};

export const searchState = reducerOf<SearchState, SearchPayloads>(initialState, {
  SEARCH_START: () => ({ isSearching: true, isNoSearchResultFound: false, isSearchRequestCanceled: false }),
  SEARCH_COMPLETE: (_, searchedItemResults) => ({ searchedItemResults, isSearching: false }),
  CANCEL_SEARCH_REQUEST: () => ({
    isSearching: false,
    searchedItemResults: initialState.searchedItemResults,
    isNoSearchResultFound: false,
    isSearchRequestCanceled: true,
  }),
  FETCH_POPULAR_SEARCHED_ITEM_COMPLETE: (_, popularSearchedItems) => ({
    popularSearchedItems,
    isLoadingPopularSearchedItems: false,
  }),
});
