import { DINE_IN_MODE } from '@/constants/appConstants';
import type { OrderingModeKey, Outlet } from '@/constants/records/outlet';
import { isSameId } from '@/constants/serverValues';
import { updateDineInTabSettings } from '@/features/dine-in/actions/updateDineInTabSettings';
import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { clearTypedBill } from '@/store/setters/dineIn';
import {
  selectOrderingModeTabs,
  selectOutletId,
  selectSelectedModeKey,
  selectTableDetail,
} from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { hasDineInMode } from '../rules/getDeliveryOptionsTabsAsObject';
import { chooseOrderingMode, getOutletSettingsPayload } from '../rules/outletSettings';
import { checkIfOutletIsClosing } from './checkIfOutletIsClosing';

export interface OutletSettingsOptions {
  outlet: Outlet;
  /** Keeps the selected ordering mode even if the outlet changes, as long as the new one offers it. */
  doNotUpdateSelectedOrderingMode?: boolean;
  /** Selects dine-in if the outlet takes orders at tables, because the guest is at one of them. */
  isDineInActive?: boolean;
}

/** If the guest is at one of the outlet's tables, switches the dine-in tab to the table's kind of service. */
const applyTableService =
  ({ outlet_id }: Outlet): AppThunk =>
  (dispatch, getState) => {
    const tableOrderingModeData = selectTableDetail(getState())?.ordering_mode;
    if (tableOrderingModeData?.outlet_id === outlet_id)
      void dispatch(updateDineInTabSettings({ tableOrderingModeData }));
  };

const switchMode =
  (mode: OrderingModeKey): AppThunk =>
  (dispatch, getState) => {
    const tab = selectOrderingModeTabs(getState())[mode];
    const isUnavailable = !tab?.isEnabled || !tab.isCurrentlyAvailable;
    // In spite of its name, this action takes true for an unavailable mode.
    dispatch(actionDispatcher('SET_IS_SELECTED_ORDERING_MODE_AVAILABLE', isUnavailable));
    // Selecting a tab for bill payments again would clear the amount that the guest has entered.
    if (mode !== selectSelectedModeKey(getState())) dispatch(setSelectedDeliveryOption(mode));
  };

/**
 * Selects an outlet with its settings, tabs and ordering mode. Returns true if the ordering mode has changed, because
 * the table, banners and menu then have to be updated. If the outlet is already selected, the guest keeps the bill
 * amount that they have entered and, unless `isDineInActive` is set, their ordering mode. Don't send the cart from
 * here, because sending the cart calls this function again.
 */
export const applyOutletSettings =
  ({
    outlet,
    doNotUpdateSelectedOrderingMode = false,
    isDineInActive = false,
  }: OutletSettingsOptions): AppThunk<boolean> =>
  (dispatch, getState) => {
    const isSameOutlet = isSameId(outlet.outlet_id, selectOutletId(getState()));
    dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet));
    if (!isSameOutlet) dispatch(clearTypedBill());

    const { applicationState } = getState();
    const settings = getOutletSettingsPayload(outlet, applicationState, label);
    const tabs = settings.activeOrderingModesAsKeyValues;
    dispatch(actionDispatcher('FETCH_OUTLET_SETTINGS_COMPLETE', settings));
    if (!tabs) return false;

    const selected = applicationState.selectedDeliveryConfig;
    const chooseMode = () => {
      if (doNotUpdateSelectedOrderingMode && tabs[selected]) return selected;
      if (isDineInActive && hasDineInMode(tabs)) return DINE_IN_MODE;
      return chooseOrderingMode(tabs, { selected, isSelectedKept: isSameOutlet });
    };
    const mode = chooseMode();
    dispatch(applyTableService(outlet));
    dispatch(switchMode(mode));
    dispatch(checkIfOutletIsClosing());
    return mode !== selected;
  };
