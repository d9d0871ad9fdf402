import { debounce } from 'es-toolkit/function/debounce';
import { setRemaingOutletClosingDuration } from '@/store/setters/application';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppDispatch, AppThunk } from '@/store/thunk';
import { getMinutesUntilClosing } from '../rules/timeSlots';

/** Works out anew how many minutes the selected outlet stays open. */
export const checkIfOutletIsClosing = (): AppThunk => (dispatch, getState) => {
  const outlet = selectSelectedOutlet(getState());
  if (!outlet?.timeslots) return;
  const minutes = getMinutesUntilClosing({ timeSlots: outlet.timeslots, timeSlotsSettings: outlet.time_slot_setting });
  dispatch(setRemaingOutletClosingDuration(minutes));
};

/** Several screens may ask in the same minute: one check answers them all. */
export const debounceCheckIfOutletIsClosing = debounce(
  ({ dispatch }: { dispatch: AppDispatch }) => dispatch(checkIfOutletIsClosing()),
  2000,
);
