import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { dimensions } from '@/ui/tokens/dimensions';

const { fullWidth: width, fullHeight: height } = dimensions;
const side = 18;
const cardTop = 95;
const line = height * 0.015;
const firstLine = cardTop + height * 0.055 + 20;

/** The skeleton of `CouponsList`, with the text field and one coupon. */
export const CouponsListSkeleton = () => (
  <ContentLoader
    width={width}
    height={firstLine + 2 * line + 40}
    speed={0.5}
    backgroundColor="#ececec"
    foregroundColor="#c9c9c9"
    aria-hidden
  >
    <Rect x={side} y={10} rx={8} ry={8} width={width - 2 * side} height={60} />
    <Rect x={side} y={cardTop} rx={4} ry={4} width={width * 0.36} height={height * 0.055} />
    <Rect x={width * 0.8 - side} y={cardTop} rx={4} ry={4} width={width * 0.2} height={height * 0.04} />
    <Rect x={side} y={firstLine} rx={4} ry={4} width={width * 0.29} height={line} />
    <Rect x={side} y={firstLine + line + 20} rx={4} ry={4} width={width * 0.55} height={line} />
  </ContentLoader>
);
