import { DINE_IN_MODE } from '@/constants/appConstants';
import type { OrderingModeKey } from '@/constants/records/outlet';
import { filterOrderingModeWiseBanners } from '@/features/home/actions/filterOrderingModeWiseBanners';
import { filterCategoriesAndUpSellingItems } from '@/features/menu/actions/filterCategoriesAndUpSellingItems';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { selectOrderingModeTabs, selectSelectedModeKey } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/**
 * Selects the dine-in tab, with its banners and dishes. Takes the mode in which the guest was when their table was asked
 * for: who has chosen another one since stays there, and finds the table when they come back.
 */
export const showDineInMenu =
  (modeBefore: OrderingModeKey): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const hasChosen = selectSelectedModeKey(getState()) !== modeBefore;
    if (hasChosen || !selectOrderingModeTabs(getState())[DINE_IN_MODE]) return;
    dispatch(setSelectedDeliveryOption(DINE_IN_MODE));
    dispatch(filterOrderingModeWiseBanners({ selectedDeliveryConfig: DINE_IN_MODE }));
    await dispatch(filterCategoriesAndUpSellingItems({ orderingMode: DINE_IN_MODE }));
  };
