import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { dimensions, loaderColor } from '@/ui/tokens/dimensions';

const rowHeight = 40;
const step = rowHeight + 16;
const margin = 20;

export const HelpLoader = () => (
  <ContentLoader
    width={dimensions.fullWidth}
    height={margin + 5 * step}
    speed={1}
    backgroundColor={loaderColor.primaryColor}
    foregroundColor={loaderColor.secondaryColor}
    aria-hidden
  >
    {[0, 1, 2, 3, 4].map((row) => (
      <Rect
        key={row}
        x={margin}
        y={margin + row * step}
        width={dimensions.fullWidth - 2 * margin}
        height={rowHeight}
        rx={8}
      />
    ))}
  </ContentLoader>
);
