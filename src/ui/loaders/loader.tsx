import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { loaderColor } from '@/ui/tokens/dimensions';

export type Block = readonly [x: number, y: number, width: number, height: number, radius: number];

/** A grey sketch of what is about to arrive. Screen readers hear the real thing instead. It shimmers unless it is still. */
export const loader = (width: number, height: number, blocks: Block[], isStill = false) => {
  const Loader = () => (
    <ContentLoader
      width={width}
      height={height}
      viewBox={`0 0 ${width} ${height}`}
      speed={1}
      animate={!isStill}
      backgroundColor={loaderColor.primaryColor}
      foregroundColor={loaderColor.secondaryColor}
      aria-hidden
    >
      {blocks.map(([x, y, blockWidth, blockHeight, radius]) => (
        <Rect key={`${x} ${y}`} x={x} y={y} width={blockWidth} height={blockHeight} rx={radius} ry={radius} />
      ))}
    </ContentLoader>
  );
  return Loader;
};
