import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { loaderColor } from '@/ui/tokens/dimensions';

export type Block = readonly [x: number, y: number, width: number, height: number, radius: number];

/** Creates a skeleton out of grey blocks. Screen readers skip it. */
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
