import { startOfMinute } from '@/shell/useNow';
import { selectModeToOrderIn, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { type ServiceState, serviceState } from '../rules/serviceState';

/** Every card on the screen asks the same in the same minute. */
let latest: { question: unknown[]; answer: ServiceState } | undefined;

/** Whether guests can order right now. */
export const readServiceState = (state: RootState) => {
  const [outlet, mode, minute] = [selectSelectedOutlet(state), selectModeToOrderIn(state), startOfMinute()];
  const question = [outlet, mode, minute];
  if (!latest || question.some((part, index) => part !== latest?.question[index])) {
    latest = { question, answer: serviceState(outlet, mode, new Date(minute)) };
  }
  return latest.answer;
};
