import type { OrderingModeKey } from '@/constants/records/outlet';
import { getOrderingModeDescriptionMessage } from '@/features/outlets/rules/getOrderingModeDescriptionMessage';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { selectModeKeyToOrderIn, selectOrderingModeTabs } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { readServiceState } from '../selectors/readServiceState';

const titles: Record<OrderingModeKey, [key: string, fallback: string]> = {
  delivery: ['delivery_off', 'delivery'],
  takeaway: ['takeaway_off', 'takeaway'],
  dine_in: ['dine_in_off', 'dineIn'],
};

/** Shows an alert that says whether the outlet or only the ordering mode is closed. */
export const onPressDisableQuantityView = (): AppThunk => (_, getState) => {
  const state = getState();
  const service = readServiceState(state);
  if (service === 'outlet off') {
    showAppAlert({
      title: label('ordering_mode', 'ordering mode error'),
      message: label('selected_outlet_is_off', 'selected outlet is off'),
    });
  }
  if (service === 'mode off') {
    const selecteddeliveryConfig = selectModeKeyToOrderIn(state);
    const activeOrderingModes = selectOrderingModeTabs(state);
    showAppAlert({
      title: label(...titles[selecteddeliveryConfig]),
      message: getOrderingModeDescriptionMessage({ selecteddeliveryConfig, activeOrderingModes, label }),
    });
  }
};
