import type { RootState } from '@/store/state';

/** True while the menu is being fetched or its lists are being built. */
export const selectIsMenuLoading = ({ applicationState, categoriesState }: RootState) =>
  applicationState.isLoadingMenu || categoriesState.isLoadingCategoryList;
