import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { dimensions, loaderColor } from '@/ui/tokens/dimensions';

const GAP = 15;
const width = (dimensions.fullWidth - 3 * GAP) / 2;
const rowHeight = width + 10 + GAP;

/** The skeleton of `StoreOffersList`. */
export const OfferLoader = ({ rows }: { rows: number }) => (
  <ContentLoader
    width={dimensions.fullWidth}
    height={10 + rows * rowHeight + 20}
    speed={1}
    backgroundColor={loaderColor.primaryColor}
    foregroundColor={loaderColor.secondaryColor}
    aria-hidden
  >
    {Array.from({ length: 2 * rows }, (_, index) => (
      <Rect
        key={index}
        x={GAP + (index % 2) * (width + GAP)}
        y={10 + Math.floor(index / 2) * rowHeight}
        rx={12}
        ry={12}
        width={width}
        height={width + 10}
      />
    ))}
  </ContentLoader>
);
