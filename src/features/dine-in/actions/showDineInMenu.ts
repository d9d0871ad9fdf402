import { DINE_IN_MODE } from '@/constants/appConstants';
import { filterOrderingModeWiseBanners } from '@/features/home/actions/filterOrderingModeWiseBanners';
import { filterCategoriesAndUpSellingItems } from '@/features/menu/actions/filterCategoriesAndUpSellingItems';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { selectOrderingModeTabs } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/** Selects the dine-in tab, with its banners and dishes. */
export const showDineInMenu = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!selectOrderingModeTabs(getState())[DINE_IN_MODE]) return;
  dispatch(setSelectedDeliveryOption(DINE_IN_MODE));
  dispatch(filterOrderingModeWiseBanners({ selectedDeliveryConfig: DINE_IN_MODE }));
  await dispatch(filterCategoriesAndUpSellingItems({ orderingMode: DINE_IN_MODE }));
};
