import type { ClubMembership } from '@/constants/records/customer';
import type { CategoryListEntry } from '@/constants/records/menu';
import type { CategoryDetails, MenuItemView, SubCategoryView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import type { RootState } from '../state';
import { reducerOf } from './reducerOf';

/** The menu of the selected outlet and ordering mode, prepared for the screens. */
export interface CategoriesState {
  isLoadingCategoryList: boolean;
  /** The categories that guests see. */
  categoryList: CategoryListEntry[];
  /** All categories, including hidden ones. Use this to find a category or a dish by its id. */
  menuCategoryList: CategoryListEntry[];

  activeCategoryId: ServerId | null;
  isLoadingCategoryDetail: boolean;
  /** The open category. Empty while it is loading. `null` if it could not be loaded, or if the menu was cleared. */
  categoryDetails: Partial<CategoryDetails> | null;
  categoryItems: MenuItemView[];
  subCategoryItems: SubCategoryView[];
  clubMembership?: ClubMembership | null;
  scrollToItemId: ServerId | null;
  /** Whether the guest last added or removed a dish. */
  updateQuantityType: 'increment' | 'decrement' | '';

  featuredItems: MenuItemView[];
  isFeaturedItemsLoading: boolean;
  bestSellerItems: MenuItemView[];
  isBestSellerLoading: boolean;
}

export interface CategoriesPayloads {
  FETCH_CATEGORY_LIST_START: undefined;
  FETCH_CATEGORY_LIST_COMPLETE:
    { filteredData?: CategoryListEntry[]; outletCategories?: CategoryListEntry[] } | undefined;
  SET_ACTIVE_CATEGORY_ID: ServerId | null;
  FETCH_CATEGORY_DETAIL_START: undefined;
  FETCH_CATEGORY_DETAIL_COMPLETE: Pick<
    CategoriesState,
    'categoryDetails' | 'categoryItems' | 'subCategoryItems' | 'clubMembership'
  >;
  SET_SCROLL_TO_CATEGORY_ITEM_ID: ServerId | null;
  SET_UPDATE_QUANTITY_TYPE: 'increment' | 'decrement';
  FETCH_FEATURED_ITEMS_START: undefined;
  FETCH_FEATURED_ITEMS_SUCCESS: { featured_items: MenuItemView[] };
  /** The list is always empty. */
  FETCH_FEATURED_ITEMS_FAILURE: { featured_items: MenuItemView[] };
  FETCH_BEST_SEELER_ITEMS_START: undefined;
  FETCH_BEST_SEELER_ITEMS_SUCCESS: { bestSellerItems: MenuItemView[] };
  /** The list is always empty. */
  FETCH_BEST_SEELER_ITEMS_FAILURE: { bestSellerItems: MenuItemView[] };
}

const detailWhileLoading = { categoryDetails: {}, categoryItems: [], subCategoryItems: [], clubMembership: {} };

export const initialState: CategoriesState = {
  isLoadingCategoryList: true,
  categoryList: [],
  menuCategoryList: [],

  activeCategoryId: null,
  isLoadingCategoryDetail: true,
  ...detailWhileLoading,
  scrollToItemId: null,
  updateQuantityType: '',

  featuredItems: [],
  isFeaturedItemsLoading: false,
  bestSellerItems: [],
  isBestSellerLoading: false,
};

const applyFeaturedItems = (_: CategoriesState, { featured_items }: { featured_items: MenuItemView[] }) => ({
  featuredItems: featured_items,
  isFeaturedItemsLoading: false,
});

const applyBestSellers = (_: CategoriesState, { bestSellerItems }: { bestSellerItems: MenuItemView[] }) => ({
  bestSellerItems,
  isBestSellerLoading: false,
});

export const categoriesState = reducerOf<CategoriesState, CategoriesPayloads>(initialState, {
  FETCH_CATEGORY_LIST_START: () => ({ isLoadingCategoryList: true }),
  FETCH_CATEGORY_LIST_COMPLETE: (_, lists) => ({
    categoryList: lists?.filteredData ?? initialState.categoryList,
    menuCategoryList: lists?.outletCategories ?? initialState.menuCategoryList,
    isLoadingCategoryList: false,
  }),
  SET_ACTIVE_CATEGORY_ID: (_, activeCategoryId) => ({ activeCategoryId }),
  FETCH_CATEGORY_DETAIL_START: () => ({ ...detailWhileLoading, isLoadingCategoryDetail: true }),
  FETCH_CATEGORY_DETAIL_COMPLETE: (_, { categoryDetails, categoryItems, subCategoryItems, clubMembership }) => ({
    categoryDetails,
    categoryItems,
    subCategoryItems,
    clubMembership,
    isLoadingCategoryDetail: false,
  }),
  SET_SCROLL_TO_CATEGORY_ITEM_ID: (_, scrollToItemId) => ({ scrollToItemId }),
  SET_UPDATE_QUANTITY_TYPE: (_, updateQuantityType) => ({ updateQuantityType }),
  FETCH_FEATURED_ITEMS_START: () => ({ isFeaturedItemsLoading: true }),
  FETCH_FEATURED_ITEMS_SUCCESS: applyFeaturedItems,
  FETCH_FEATURED_ITEMS_FAILURE: applyFeaturedItems,
  FETCH_BEST_SEELER_ITEMS_START: () => ({ isBestSellerLoading: true }),
  FETCH_BEST_SEELER_ITEMS_SUCCESS: applyBestSellers,
  FETCH_BEST_SEELER_ITEMS_FAILURE: applyBestSellers,
});

export const selectCategoryList = (state: RootState) => state.categoriesState.categoryList;
export const selectIsLoadingCategoryList = (state: RootState) => state.categoriesState.isLoadingCategoryList;
export const selectActiveCategoryId = (state: RootState) => state.categoriesState.activeCategoryId;
