import { fetchLanguageLabels } from '@/features/restaurant/actions/fetchLanguageLabels';
import { useLoadWhenOnline } from '@/shell/useLoadWhenOnline';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguageLabels } from '@/store/slices/applicationState';

/** After an offline launch, the app's labels may be missing. Loads them as soon as there is a connection. */
export const useLoadMissingLabels = () => {
  const dispatch = useAppDispatch();
  const hasLabels = useAppSelector((state) => Object.keys(selectLanguageLabels(state)).length > 0);
  useLoadWhenOnline(async () => {
    if (!hasLabels) await dispatch(fetchLanguageLabels());
  });
};
