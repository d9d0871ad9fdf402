import { fetchOutLet } from '@/features/outlets/actions/fetchOutLet';
import { selectUserLatLong } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { fetchLanguageLabels } from './fetchLanguageLabels';
import { setAppLanguage } from './setAppLanguage';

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
  // Its texts are in the language of before.
  void dispatch(fetchOutLet({ userLatLong: selectUserLatLong(getState()) }));
};
