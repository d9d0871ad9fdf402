import { useAppSelector } from '@/store/hooks';
import { selectLanguageLabels } from '@/store/slices/applicationState';

/** The few words that the kit says itself, in the guest's language. Screens take theirs from `@/shell/label`. */
export const useKitLabel = () => {
  const labels = useAppSelector(selectLanguageLabels);
  return (key: string, fallback: string) => labels[key] || fallback;
};
