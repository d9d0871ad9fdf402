import { fetchLanguageLabels } from '@/features/restaurant/actions/fetchLanguageLabels';
import { useReloadOnReconnect } from '@/shell/useReloadOnReconnect';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguageLabels } from '@/store/slices/applicationState';

/** A start without connection has no texts: they are fetched as soon as there is one. */
export const useLabelRefresh = () => {
  const dispatch = useAppDispatch();
  const hasLabels = useAppSelector((state) => Object.keys(selectLanguageLabels(state)).length > 0);
  useReloadOnReconnect(async () => {
    if (!hasLabels) await dispatch(fetchLanguageLabels());
  });
};
