import { useAppSelector } from '@/store/hooks';
import { selectLanguageLabels } from '@/store/slices/applicationState';

/** For the few labels inside the UI kit. Screens use `useLabel` from `@/shell/label`. */
export const useKitLabel = () => {
  const labels = useAppSelector(selectLanguageLabels);
  return (key: string, fallback: string) => labels[key] || fallback;
};
