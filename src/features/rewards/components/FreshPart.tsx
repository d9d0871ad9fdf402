import type { ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';
import { NotLoaded } from '@/shell/NotLoaded';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import type { FreshPage } from './useFreshPage';

interface FreshPartProps {
  page: FreshPage;
  children: ReactNode;
}

/** The part of a page that cannot be shown without the answer for which the page has asked. */
export const FreshPart = ({ page: { isPending, isMissing, tryAgain }, children }: FreshPartProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  if (isMissing) return <NotLoaded onTryAgain={tryAgain} />;
  return isPending ? <ActivityIndicator color={brandColor} /> : children;
};
