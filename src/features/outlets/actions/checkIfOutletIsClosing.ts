import { debounce } from 'es-toolkit/function/debounce';
import { setRemaingOutletClosingDuration } from '@/store/setters/application';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppDispatch, AppThunk } from '@/store/thunk';
import { getMinutesUntilClosing } from '../rules/timeSlots';

/** Updates the number of minutes until the selected outlet closes. */
export const checkIfOutletIsClosing = (): AppThunk => (dispatch, getState) => {
  const outlet = selectSelectedOutlet(getState());
  if (!outlet?.timeslots) return;
  const minutes = getMinutesUntilClosing({ timeSlots: outlet.timeslots, timeSlotsSettings: outlet.time_slot_setting });
  dispatch(setRemaingOutletClosingDuration(minutes));
};

/** Runs one check for all screens that ask for it at about the same time. */
export const debounceCheckIfOutletIsClosing = debounce(
  ({ dispatch }: { dispatch: AppDispatch }) => dispatch(checkIfOutletIsClosing()),
  2000,
);
