import type { LanguageLabels } from '@/constants/records/outlet';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageLabels } from '@/store/slices/applicationState';
import { store } from '@/store/store';

/** An empty label counts as missing: Android, for one, shows no button without a text. */
const textOf = (labels: LanguageLabels, key: string, fallback: string) => labels[key] || fallback;

/** A text of the restaurant in the guest's language. Screens take it from `useLabel`, which follows the language. */
export const label = (key: string, fallback = '') => textOf(selectLanguageLabels(store.getState()), key, fallback);

/** What rules are given to word their answers with. */
export type Label = typeof label;

export const useLabel = () => {
  const labels = useAppSelector(selectLanguageLabels);
  return (key: string, fallback = '') => textOf(labels, key, fallback);
};
