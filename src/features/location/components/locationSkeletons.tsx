import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { dimensions } from '@/ui/tokens/dimensions';

const width = dimensions.fullWidth - 30;
const loaderProps = { width, speed: 0.5, backgroundColor: '#ececec', foregroundColor: '#c9c9c9', 'aria-hidden': true };

/** The height of the address and of its skeleton, so that the map above doesn't jump when the address has loaded. */
export const summaryHeight = 93;

export const DeliveringToSkeleton = () => (
  <ContentLoader {...loaderProps} height={summaryHeight}>
    <Rect y={15} width={dimensions.fullWidth * 0.4} height={20} rx={6} />
    <Rect y={45} width={width} height={15} rx={4} />
  </ContentLoader>
);

const cardWidth = dimensions.fullWidth - 32;

export const SavedAddressesSkeleton = () => (
  <ContentLoader {...loaderProps} width={cardWidth} height={150}>
    <Rect width={cardWidth} height={70} rx={8} />
    <Rect y={80} width={cardWidth} height={70} rx={8} />
  </ContentLoader>
);

export const ProceedButtonSkeleton = () => (
  <ContentLoader {...loaderProps} height={45}>
    <Rect width={width} height={45} rx={12} />
  </ContentLoader>
);
