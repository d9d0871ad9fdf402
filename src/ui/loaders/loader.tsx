import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { loaderColor } from '@/ui/tokens/dimensions';

export interface Block {
  x: number;
  y: number;
  width: number;
  height: number;
  /** The radius of the corners. Defaults to 4. */
  radius?: number;
}

/** Creates a skeleton out of grey blocks. Screen readers skip it. */
export const loader = (width: number, height: number, blocks: Block[], { isStill = false } = {}) => {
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
      {blocks.map(({ radius = 4, ...rectangle }) => (
        <Rect key={`${rectangle.x} ${rectangle.y}`} {...rectangle} rx={radius} ry={radius} />
      ))}
    </ContentLoader>
  );
  return Loader;
};
