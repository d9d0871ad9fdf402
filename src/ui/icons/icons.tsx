import type { FC } from 'react';
import Svg, { Path } from 'react-native-svg';
import * as drawings from './drawings';
import { icon, type IconProps } from './icon';

type Square = 'fill' | 'size';
type Box = 'fill' | 'width' | 'height';
/** Some icons have a `heigh` instead of a `height`, and the screens that use them rely on it. */
type BoxWithHeigh = 'fill' | 'width' | 'heigh';

const red = '#C83E27';
const slate = '#293142';
const grey = '#A9ADB3';
const ink = '#1F1F1F';

// Places
export const CirclesSvg = icon<'color' | 'size'>(drawings.target, 'white', [24, 24], { drawnSize: [18, 18] });
export const CirclesSize18Svg = icon<'color' | 'size'>(drawings.target, 'white', [18, 18]);
export const Circles2Svg = icon<'fill'>(drawings.target, 'white', [24, 24]);
export const SearchSvg = icon<Square>(drawings.search, red, [18, 18]);
export const LocationSvg = icon<Box>(drawings.solidPin, grey, [16, 20]);
export const LocationMarkerSvg = icon<Box>(drawings.solidPin, red, [16, 20]);
export const Location2Svg = icon<Box>(drawings.pin, grey, [16, 20]);

// Address tags
export const Home2Svg = icon<Box>(drawings.house, red, [12, 14], { drawnSize: [12, 13.5] });
export const BedSvg = icon<Box>(drawings.bed, red, [12, 9], { drawnSize: [12, 8.4] });
export const BagSvg = icon<Box>(drawings.briefcase, red, [12, 12], { drawnSize: [12, 11.4] });
export const LocationMarkUnderlineSvg = icon<Box>(drawings.pinAboveBar, red, [12, 18], { drawnSize: [12, 17.1] });

// Arrows
export const Back = icon<Box>(drawings.arrowLeft, ink, [16, 16]);
export const ForwardArrowSvg = icon<Box>(drawings.chevronRight, red, [8, 13], { drawnSize: [8, 12.8] });
export const RightArrowSvg = icon<never>(drawings.chevronRight, slate, [11, 16], { drawnSize: [10, 16] });
export const DownArrow2Svg = icon<'fill'>(drawings.chevronDown, slate, [16, 11], { drawnSize: [16, 10] });
export const RightArrow: FC<Required<Pick<IconProps, Box>>> = icon<Box>(drawings.triangleRight, ink, [5, 10]);

/** Unlike the other arrows, this one gets larger with its `width` and `height`. */
export const DownArrowSvg = ({ fill = 'black', width = 35, height = 24 }: Pick<IconProps, Box>) => (
  <Svg width={width} height={height} viewBox="0 0 35 24" aria-hidden>
    <Path d="M17.5 20 3 6.5 5.4 4 17.5 15.2 29.6 4 32 6.5Z" fill={fill} />
  </Svg>
);

// Adding and closing
export const AddSvg = icon<Box>(drawings.plus, red, [18, 18]);
export const Plus = icon<BoxWithHeigh>(drawings.plus, red, [18, 18]);
export const PlusSize8Svg = icon<Square>(drawings.plus, grey, [8, 8]);
export const PlusSize12Svg = icon<Square>(drawings.plus, grey, [12, 12]);
export const CrossSvg = icon<Box>(drawings.cross, grey, [14, 14]);

// The guest
export const AccountIconSvg = icon<Square>(drawings.personInCircle, grey, [24, 24]);
export const ProfileSize16Svg = icon<Square>(drawings.person, slate, [16, 16]);
export const MessageCards = icon<Box>(drawings.wallet, slate, [18, 15], { drawnSize: [18, 14.4] });
export const PokerCoinSvg = icon<Box>(drawings.pokerChip, red, [20, 20]);

// Member benefits
export const Percentage = icon<BoxWithHeigh>(drawings.percent, ink, [24, 24]);
export const ZeroDeliveryCharge = icon<BoxWithHeigh>(drawings.moped, slate, [24, 24], { drawnSize: [24, 16.8] });
export const ZeroPackagingCharge = icon<'width' | 'heigh'>(drawings.takeAwayBox, slate, [24, 21], {
  drawnSize: [24, 20.4],
});
export const ZeroConvenienceCharge = icon<BoxWithHeigh>(drawings.twoWays, ink, [24, 22], { drawnSize: [24, 21.3] });
export const ExclusiveItem = icon<BoxWithHeigh>(drawings.crown, ink, [24, 22], { drawnSize: [24, 21.6] });
