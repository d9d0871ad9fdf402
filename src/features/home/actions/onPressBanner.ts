import { CommonActions } from '@react-navigation/native';
import { RESTRICATED_NAVIGATION_SCREENS } from '@/constants/appConstants';
import type { OutletBanner } from '@/constants/records/offer';
import { checkIsCategoryAvailableInMenu } from '@/features/menu/rules/checkIsCategoryAvailableInMenu';
import { navigationRef } from '@/shell/navigationRef';
import type { AppThunk } from '@/store/thunk';

/** Opens the banner's screen, unless banners can't open that screen or the banner's category isn't on the menu. */
export const onPressBanner =
  ({ screen, param }: OutletBanner): AppThunk =>
  (_, getState) => {
    if (!screen || screen === 'home' || RESTRICATED_NAVIGATION_SCREENS.includes(screen)) return;
    if (screen !== 'category-detail-screen') return navigationRef.dispatch(CommonActions.navigate(screen));
    const { menuCategoryList } = getState().categoriesState;
    if (param && checkIsCategoryAvailableInMenu({ activeCategoryId: param, categoryMenu: menuCategoryList }))
      navigationRef.navigate(screen, { categoryId: param, searchInMenu: true });
  };
