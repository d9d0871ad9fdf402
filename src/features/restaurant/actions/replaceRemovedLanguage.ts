import { fetchOutLetList } from '@/features/outlets/actions/fetchOutLetList';
import { loadOutletContent } from '@/features/outlets/actions/loadOutletContent';
import { refreshOutletUntilAnswered } from '@/features/outlets/actions/refreshOutlet';
import { waitWhile } from '@/shell/waitWhile';
import { setSelectedOutletCity } from '@/store/setters/application';
import { selectOutletId, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { fetchLanguageLabels } from './fetchLanguageLabels';
import { setAppLanguage } from './setAppLanguage';

/** Reloads the guest's outlet and the list of outlets in the new language. */
const reloadOutlets = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // The app may still be choosing an outlet.
  await dispatch(waitWhile(({ applicationState }) => applicationState.isLoadingNearestOutLet));
  const outletId = selectOutletId(getState());
  if (!outletId) return;
  // The name of the city is translated, too, so it has to be replaced.
  const { selectedOutletCity: cityBefore } = getState().applicationState;
  void dispatch(loadOutletContent());
  // Guests can choose another outlet from this list.
  void dispatch(fetchOutLetList({ userLatLong: selectUserLatLong(getState()) }));
  await dispatch(refreshOutletUntilAnswered(outletId));
  // The guest has chosen another city in the meantime.
  if (getState().applicationState.selectedOutletCity !== cityBefore) return;
  dispatch(setSelectedOutletCity(selectSelectedOutlet(getState())?.outlet_address?.city ?? null));
};

/**
 * Switches to another language if the restaurant no longer offers the guest's. Skips new guests, because they haven't
 * chosen one yet.
 */
export const replaceRemovedLanguage = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { intro_tracking_data: steps, language, languageId, languageList } = getState().applicationState;
  if (!steps?.languageScreen || languageList.some(({ language_id }) => language_id === languageId)) return;
  // The restaurant may still offer the language under another id.
  const next = languageList.find((entry) => entry.language === language) ?? languageList[0];
  if (!next) return;
  await dispatch(setAppLanguage(next));
  void dispatch(fetchLanguageLabels());
  void dispatch(reloadOutlets());
};
