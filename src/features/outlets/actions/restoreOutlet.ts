import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { chooseOrderingMode, getOutletSettingsPayload } from '../rules/outletSettings';
import { selectHasUnfinishedOrder } from '../selectors/selectHasUnfinishedOrder';

/**
 * Shows the outlet of the last visit with its modes and hours, until the server tells how things are today. Who has begun
 * something there goes on in the same ordering mode, everybody else begins in the first.
 */
export const restoreOutlet = (): AppThunk => (dispatch, getState) => {
  const { applicationState } = getState();
  const outlet = applicationState.selectedOutLet;
  if (!outlet) return;
  const settings = getOutletSettingsPayload(outlet, applicationState, label);
  dispatch(actionDispatcher('FETCH_OUTLET_SETTINGS_COMPLETE', settings));
  const selected = applicationState.selectedDeliveryConfig;
  const mode = chooseOrderingMode(settings.activeOrderingModesAsKeyValues ?? {}, {
    selected,
    isSelectedKept: selectHasUnfinishedOrder(getState()),
  });
  if (mode !== selected) dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', mode));
};
