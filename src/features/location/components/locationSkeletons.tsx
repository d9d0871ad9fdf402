import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { dimensions } from '@/ui/tokens/dimensions';

const width = dimensions.fullWidth - 30;
const look = { width, speed: 0.5, backgroundColor: '#ececec', foregroundColor: '#c9c9c9', 'aria-hidden': true };

/** The names and what stands in their place are equally high: else the map above would jump. */
export const summaryHeight = 93;

/** In the place of a point's names. */
export const DeliveringToSkeleton = () => (
  <ContentLoader {...look} height={summaryHeight}>
    <Rect y={15} width={dimensions.fullWidth * 0.4} height={20} rx={6} />
    <Rect y={45} width={width} height={15} rx={4} />
  </ContentLoader>
);

const cardWidth = dimensions.fullWidth - 32;

/** In the place of the guest's addresses. */
export const SavedAddressesSkeleton = () => (
  <ContentLoader {...look} width={cardWidth} height={150}>
    <Rect width={cardWidth} height={70} rx={8} />
    <Rect y={80} width={cardWidth} height={70} rx={8} />
  </ContentLoader>
);

/** In the place of the button that goes on with them. */
export const ProceedButtonSkeleton = () => (
  <ContentLoader {...look} height={45}>
    <Rect width={width} height={45} rx={12} />
  </ContentLoader>
);
