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
  /** Also at another outlet the selected ordering mode stays, where it has that. */
  doNotUpdateSelectedOrderingMode?: boolean;
  /** The outlet is that of a table: guests order there, if it takes orders at tables. */
  isDineInActive?: boolean;
}

/** While the guest sits at one of the outlet's tables, the dine-in tab has the table's kind of service. */
const followTable =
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
    dispatch(actionDispatcher('SET_IS_SELECTED_ORDERING_MODE_AVAILABLE', isUnavailable));
    // Selected anew, the bill form would lose what the guest has typed.
    if (mode !== selectSelectedModeKey(getState())) dispatch(setSelectedDeliveryOption(mode));
  };

/**
 * Selects an outlet with its settings, tabs and ordering mode, all at once, and tells whether the mode is another now:
 * then banners, menu and cart have to follow. Who stays at their outlet stays in their mode, whatever brings it anew, and
 * keeps the bill that they have typed. It sends no cart, so that a reply about the cart may call it.
 */
export const applyOutletSettings =
  ({
    outlet,
    doNotUpdateSelectedOrderingMode = false,
    isDineInActive = false,
  }: OutletSettingsOptions): AppThunk<boolean> =>
  (dispatch, getState) => {
    const isStaying = isSameId(outlet.outlet_id, selectOutletId(getState()));
    dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet));
    if (!isStaying) dispatch(clearTypedBill());

    const { applicationState } = getState();
    const settings = getOutletSettingsPayload(outlet, applicationState, label);
    const tabs = settings.activeOrderingModesAsKeyValues;
    dispatch(actionDispatcher('FETCH_OUTLET_SETTINGS_COMPLETE', settings));
    if (!tabs) return false;

    const selected = applicationState.selectedDeliveryConfig;
    const wanted = isDineInActive && hasDineInMode(tabs) ? DINE_IN_MODE : null;
    const isSelectedKept = doNotUpdateSelectedOrderingMode || (isStaying && !wanted);
    const mode = chooseOrderingMode(tabs, { selected, isSelectedKept, wanted });
    dispatch(followTable(outlet));
    dispatch(switchMode(mode));
    dispatch(checkIfOutletIsClosing());
    return mode !== selected;
  };
