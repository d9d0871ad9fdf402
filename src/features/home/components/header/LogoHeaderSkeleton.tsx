import { Circle, ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { dimensions, loaderColor } from '@/ui/tokens/dimensions';

const window = dimensions.fullWidth;
const card = window * 0.1282;

/** Shown until the restaurant's settings have loaded for the first time. */
export const LogoHeaderSkeleton = () => (
  <ContentLoader
    width={window}
    height={40}
    speed={0.5}
    backgroundColor={loaderColor.primaryColor}
    foregroundColor={loaderColor.secondaryColor}
    aria-hidden
  >
    <Rect x={0} y={0} width={window * 0.56 - 16} height={32} rx={4} />
    <Rect x={window - 101 - card} y={1} width={card} height={30} rx={4} />
    <Circle cx={window - 80} cy={16} r={15} />
    <Rect x={window - 95} y={29} width={30} height={11} rx={6} />
    <Circle cx={window - 39} cy={16} r={8} />
  </ContentLoader>
);
