import type { LanguageLabels } from '@/constants/records/outlet';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageLabels } from '@/store/slices/applicationState';
import { store } from '@/store/store';

/** Empty labels are treated as missing, because Android, for example, hides alert buttons without text. */
const textOf = (labels: LanguageLabels, key: string, fallback: string) => labels[key] || fallback;

/**
 * Returns a label in the guest's language. Components use `useLabel`, so that they update when the language changes.
 */
export const label = (key: string, fallback = '') => textOf(selectLanguageLabels(store.getState()), key, fallback);

/** Functions in `rules` folders take `label` as an argument, because they can't read the store. */
export type Label = typeof label;

export const useLabel = () => {
  const labels = useAppSelector(selectLanguageLabels);
  return (key: string, fallback = '') => textOf(labels, key, fallback);
};
