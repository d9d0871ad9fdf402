import { fetchOutLetList } from '@/features/outlets/actions/fetchOutLetList';
import { loadOutlet } from '@/features/outlets/actions/loadOutlet';
import { refreshOutletUntilAnswered } from '@/features/outlets/actions/refreshOutlet';
import { waitWhile } from '@/shell/waitWhile';
import { setSelectedOutletCity } from '@/store/setters/application';
import { selectOutletId, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { fetchLanguageLabels } from './fetchLanguageLabels';
import { setAppLanguage } from './setAppLanguage';

/** Leaves the choice of the outlet to the start, which may still be looking for the nearest, or for that of a table. */
const translateOutlets = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(waitWhile(({ applicationState }) => applicationState.isLoadingNearestOutLet));
  const outletId = selectOutletId(getState());
  if (!outletId) return;
  const { selectedOutletCity: city } = getState().applicationState;
  void dispatch(loadOutlet());
  // Guests choose another outlet from this list.
  void dispatch(fetchOutLetList({ userLatLong: selectUserLatLong(getState()) }));
  await dispatch(refreshOutletUntilAnswered(outletId));
  // The guest may have chosen another city in the meantime.
  if (getState().applicationState.selectedOutletCity !== city) return;
  dispatch(setSelectedOutletCity(selectSelectedOutlet(getState())?.outlet_address?.city ?? null));
};

/**
 * The restaurant may have given up the guest's language since the last visit: its menu has no names in it any more. New
 * guests have yet to choose one.
 */
export const leaveLostLanguage = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { intro_tracking_data: steps, language, languageId, languageList } = getState().applicationState;
  if (!steps?.languageScreen || languageList.some(({ language_id }) => language_id === languageId)) return;
  // It may only have another number now.
  const next = languageList.find((entry) => entry.language === language) ?? languageList[0];
  if (!next) return;
  await dispatch(setAppLanguage(next));
  void dispatch(fetchLanguageLabels());
  void dispatch(translateOutlets());
};
