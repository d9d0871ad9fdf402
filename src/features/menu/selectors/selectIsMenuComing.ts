import type { RootState } from '@/store/state';

/** The outlet's menu is still on its way, or being worked out. */
export const selectIsMenuComing = ({ applicationState, categoriesState }: RootState) =>
  applicationState.isLoadingMenu || categoriesState.isLoadingCategoryList;
