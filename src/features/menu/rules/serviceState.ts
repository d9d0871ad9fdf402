import type { OrderingModeTab, Outlet } from '@/constants/records/outlet';
import { checkIsOrderingModeOff, checkIsOutletOff } from '@/features/outlets/rules/checkIsOff';
import type { Moment } from '@/features/outlets/rules/openings';

/** Whether guests can order now and, if not, what is closed. A closed outlet closes its modes as well. */
export type ServiceState = 'open' | 'outlet off' | 'mode off';

export const serviceState = (outlet: Outlet | null, mode: OrderingModeTab | undefined, now?: Moment): ServiceState => {
  if (checkIsOutletOff({ outlet }, now)) return 'outlet off';
  return checkIsOrderingModeOff({ orderingModeData: mode }, now) ? 'mode off' : 'open';
};
