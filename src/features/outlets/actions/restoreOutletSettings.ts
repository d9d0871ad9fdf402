import { label } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { chooseOrderingMode, getOutletSettingsPayload } from '../rules/outletSettings';
import { selectHasUnfinishedOrder } from '../selectors/selectHasUnfinishedOrder';

/**
 * Restores the settings and ordering modes of the last visit's outlet, to be shown until the server answers. Guests
 * with an unfinished order keep their ordering mode, and all others start with the outlet's first one.
 */
export const restoreOutletSettings = (): AppThunk => (dispatch, getState) => {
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
