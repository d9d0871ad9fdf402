import { startOfMinute } from '@/shell/useNow';
import { selectModeToOrderIn, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { type ServiceState, serviceState } from '../rules/serviceState';

/** Cached, because every card on the screen needs the same result. */
let latest: { inputs: unknown[]; result: ServiceState } | undefined;

export const readServiceState = (state: RootState) => {
  const [outlet, mode, minute] = [selectSelectedOutlet(state), selectModeToOrderIn(state), startOfMinute()];
  const inputs = [outlet, mode, minute];
  if (!latest || inputs.some((part, index) => part !== latest?.inputs[index])) {
    latest = { inputs, result: serviceState(outlet, mode, new Date(minute)) };
  }
  return latest.result;
};
