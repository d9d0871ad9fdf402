import { DELIVERY_MODE } from '@/constants/appConstants';
import type { OrderingModeKey, OrderingModeTab, RestaurantOrderingMode } from '@/constants/records/outlet';
import type { ProvisionalTable } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';
import { checkCurrentUserHasSession } from '@/features/dine-in/actions/checkCurrentUserHasSession';
import { refreshTable } from '@/features/dine-in/actions/refreshTable';
import { resetDineInTableState } from '@/features/dine-in/actions/resetDineInTableState';
import { filterOrderingModeWiseBanners } from '@/features/home/actions/filterOrderingModeWiseBanners';
import { filterCategoriesAndUpSellingItems } from '@/features/menu/actions/filterCategoriesAndUpSellingItems';
import { filterCategoryItems } from '@/features/menu/actions/filterCategoryItems';
import { isOpenedFromWholeMenu } from '@/features/menu/actions/setActiveCategoryId';
import { clearDeliveryAddress } from '@/store/setters/location';
import { selectOrderingModeTabs, selectTableDetail } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { isTableService } from '../rules/isTableService';
import { handleErrorWhilefetchingTableOutlet } from './handleErrorWhilefetchingTableOutlet';

interface ModeChange {
  /** The kind of service behind the tab, or the key of a tab. */
  newRestaurantOrderingMode: RestaurantOrderingMode | OrderingModeKey;
  data?: OrderingModeTab;
  /** The guest follows a link to a table. */
  isDeeplinkTable?: boolean;
  /** With a category: builds that one anew as well. */
  isFilterData?: boolean;
  activeCategoryId?: ServerId | null;
}

/** A session that the server no longer knows ends the stay at the table. A server that can't be asked does not. */
const checkSession =
  (table: ProvisionalTable, isDeeplinkTable = table.isDeeplinkTable): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const session = selectIsLoggedIn(getState()) ? await dispatch(checkCurrentUserHasSession()) : undefined;
    const isStillThere = selectTableDetail(getState())?.code === table.code;
    if (session !== undefined || isDeeplinkTable || !isStillThere) return;
    await dispatch(handleErrorWhilefetchingTableOutlet());
  };

interface Stay {
  table: ProvisionalTable | null;
  /** The new mode is one in which guests order at a table. */
  isTableMode: boolean;
  isDeeplinkTable?: boolean;
}

const updateTable =
  ({ table, isTableMode, isDeeplinkTable }: Stay): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (table?.current_session) await dispatch(checkSession(table, isDeeplinkTable));
    else if (!isTableMode) await dispatch(resetDineInTableState());

    // The answer may come after the guest has moved to another table.
    if (!table || !isTableMode || selectTableDetail(getState())?.code !== table.code) return;
    if (table.isDeeplinkTable) await dispatch(refreshTable({ qrData: table.code, isDeeplinkTable: true }));
    else if (selectIsLoggedIn(getState())) await dispatch(refreshTable());
    else await dispatch(resetDineInTableState());
  };

/**
 * Brings everything in line with a newly selected ordering mode. The table is looked after on the side: the guest does
 * not wait for the server to see the mode's dishes.
 */
export const updateDataOnTabChange =
  ({
    newRestaurantOrderingMode,
    data,
    isDeeplinkTable,
    isFilterData,
    activeCategoryId,
  }: ModeChange): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const tabs = Object.values(selectOrderingModeTabs(getState()));
    const tab = data ?? tabs.find(({ key }) => key === newRestaurantOrderingMode);
    // An address named before delivery is selected is meant for it.
    if ((tab?.key ?? newRestaurantOrderingMode) !== DELIVERY_MODE) dispatch(clearDeliveryAddress());
    if (tab?.isStatic) return;

    const table = selectTableDetail(getState());
    const isTableMode = isTableService(tab?.restaurantOrderingMode ?? newRestaurantOrderingMode);
    void dispatch(updateTable({ table, isTableMode, isDeeplinkTable }));

    const mode = tab?.key;
    dispatch(filterOrderingModeWiseBanners({ selectedDeliveryConfig: mode }));
    await dispatch(filterCategoriesAndUpSellingItems({ orderingMode: mode }));
    if (isFilterData && activeCategoryId) {
      const searchInMenu = isOpenedFromWholeMenu();
      void dispatch(
        filterCategoryItems({ categoryId: activeCategoryId, searchInMenu, resetNavigationStateOnError: true }),
      );
    }
  };
