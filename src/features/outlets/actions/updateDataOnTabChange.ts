import { DELIVERY_MODE } from '@/constants/appConstants';
import type { OrderingModeKey, OrderingModeTab, RestaurantOrderingMode } from '@/constants/records/outlet';
import type { ProvisionalTable } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';
import { checkCurrentUserHasSession } from '@/features/dine-in/actions/checkCurrentUserHasSession';
import { loadTable } from '@/features/dine-in/actions/loadTable';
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
import { handleErrorWhilefetchingTableOutlet as leaveTable } from './handleErrorWhilefetchingTableOutlet';

interface ModeChange {
  /** Either a tab's key, such as `dine_in`, or the kind of service behind the tab, such as `fine_dine`. */
  newRestaurantOrderingMode: RestaurantOrderingMode | OrderingModeKey;
  data?: OrderingModeTab;
  /** Set if the guest has opened a link to a table. */
  isDeeplinkTable?: boolean;
  /** Also rebuilds the dish list of `activeCategoryId`. */
  isFilterData?: boolean;
  activeCategoryId?: ServerId | null;
}

/**
 * Takes the guest off their table if they are logged out or no longer have an open session. They keep a table from a
 * link, and any table if the server can't be reached.
 */
const leaveTableWithoutSession =
  (table: ProvisionalTable, isDeeplinkTable?: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // If the request fails, the result is `false`, and the session may still be open.
    const mayHaveSession = selectIsLoggedIn(getState()) && (await dispatch(checkCurrentUserHasSession())) !== undefined;
    const isFromLink = isDeeplinkTable ?? table.isDeeplinkTable;
    const isStillThere = selectTableDetail(getState())?.code === table.code;
    if (mayHaveSession || isFromLink || !isStillThere) return;
    await dispatch(leaveTable());
  };

interface TableUpdate {
  table: ProvisionalTable | null;
  /** Whether guests order at a table in the new mode. */
  isTableMode: boolean;
  isDeeplinkTable?: boolean;
}

const updateTable =
  ({ table, isTableMode, isDeeplinkTable }: TableUpdate): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Guests with an open session keep their table in every mode.
    if (table?.current_session) await dispatch(leaveTableWithoutSession(table, isDeeplinkTable));
    else if (!isTableMode) await dispatch(resetDineInTableState());

    // The guest may have moved to another table during the request.
    if (!table || !isTableMode || selectTableDetail(getState())?.code !== table.code) return;
    if (table.isDeeplinkTable) await dispatch(loadTable({ qrData: table.code, isDeeplinkTable: true }));
    else if (selectIsLoggedIn(getState())) await dispatch(loadTable());
    else await dispatch(resetDineInTableState());
  };

/**
 * Updates the table, banners and menu after the ordering mode has changed. The table is updated in the background, so
 * that the guest sees the new menu without waiting for the server.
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
    // Keep the address if the new mode is delivery, because the guest may have chosen it just before switching.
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
