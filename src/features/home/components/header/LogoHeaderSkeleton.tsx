import { Circle, ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { dimensions, loaderColor } from '@/ui/tokens/dimensions';

const screenWidth = dimensions.fullWidth;
const cardWidth = screenWidth * 0.1282;

/** Shown until the restaurant's settings have loaded for the first time. */
export const LogoHeaderSkeleton = () => (
  <ContentLoader
    width={screenWidth}
    height={40}
    speed={0.5}
    backgroundColor={loaderColor.primaryColor}
    foregroundColor={loaderColor.secondaryColor}
    aria-hidden
  >
    <Rect x={0} y={0} width={screenWidth * 0.56 - 16} height={32} rx={4} />
    <Rect x={screenWidth - 101 - cardWidth} y={1} width={cardWidth} height={30} rx={4} />
    <Circle cx={screenWidth - 80} cy={16} r={15} />
    <Rect x={screenWidth - 95} y={29} width={30} height={11} rx={6} />
    <Circle cx={screenWidth - 39} cy={16} r={8} />
  </ContentLoader>
);
