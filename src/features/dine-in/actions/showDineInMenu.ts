import { DINE_IN_MODE } from '@/constants/appConstants';
import type { OrderingModeKey } from '@/constants/records/outlet';
import { filterOrderingModeWiseBanners } from '@/features/home/actions/filterOrderingModeWiseBanners';
import { filterCategoriesAndUpSellingItems } from '@/features/menu/actions/filterCategoriesAndUpSellingItems';
import { isOrdering } from '@/features/outlets/selectors/isOrdering';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { selectOrderingModeTabs, selectSelectedModeKey } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';

/**
 * Selects the dine-in tab, with its banners and dishes. `modeBefore` is the ordering mode from before the table was
 * loaded. Guests who have switched modes since, or who are ordering in another mode, stay where they are.
 */
export const showDineInMenu =
  (modeBefore: OrderingModeKey): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!selectOrderingModeTabs(getState())[DINE_IN_MODE]) return;
    const mode = selectSelectedModeKey(getState());
    // Selecting the tab again could clear the bill that the guest has typed.
    if (mode !== DINE_IN_MODE) {
      if (mode !== modeBefore || isOrdering(getState())) return;
      dispatch(setSelectedDeliveryOption(DINE_IN_MODE));
    }
    dispatch(filterOrderingModeWiseBanners({ selectedDeliveryConfig: DINE_IN_MODE }));
    await dispatch(filterCategoriesAndUpSellingItems({ orderingMode: DINE_IN_MODE }));
  };
