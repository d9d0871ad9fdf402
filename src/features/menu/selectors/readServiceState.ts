import type { OrderingModeTab, Outlet } from '@/constants/records/outlet';
import { startOfMinute } from '@/shell/useNow';
import { selectModeToOrderIn, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { type ServiceState, serviceState } from '../rules/serviceState';

/** Cached, because every card on the screen needs the same result. */
let latest: { outlet: Outlet | null; mode?: OrderingModeTab; minute: number; service: ServiceState } | undefined;

export const readServiceState = (state: RootState) => {
  const outlet = selectSelectedOutlet(state);
  const mode = selectModeToOrderIn(state);
  const minute = startOfMinute();
  if (!latest || latest.outlet !== outlet || latest.mode !== mode || latest.minute !== minute) {
    latest = { outlet, mode, minute, service: serviceState(outlet, mode, new Date(minute)) };
  }
  return latest.service;
};
