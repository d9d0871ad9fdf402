import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import * as illustrations from '@/ui/illustrations/illustrations';
import { EmptyStateView } from '@/ui/items/EmptyStateView';

const named = Object.entries(illustrations);

export const EmptyStateSamples = () => {
  const brandColor = useAppSelector(selectBrandColor);
  return named.map(([name, Illustration]) => (
    <EmptyStateView
      key={name}
      icon={<Illustration color={brandColor} />}
      title={name}
      description="A friendly word on what to do next, long enough for two lines."
    />
  ));
};
