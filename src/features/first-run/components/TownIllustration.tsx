import Svg, { Path } from 'react-native-svg';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

/** In the background: towers, a dome and a minaret. */
const skyline =
  'M0 220V96h26V70h34v38h16V44l14-16 14 16v72h18V84c0-24 36-24 36 0v20h14V30h8V14h4v16h8v78h16V58h40v52h14V78l20-14 20 14v30h18V34h34v62h16V66c0-18 30-18 30 0v38h20v116Z';
/** In front of the skyline: gabled houses and blocks of flats. */
const quarter =
  'M0 220V138l24-18 24 18v18h14v-44h38v30h12l22-18 22 18v16h12v-62h42v50h14l20-18 20 18v12h12v-48h36v36h14l22-16 22 16v10h12v-38h38v122Z';
const quarterWindows =
  'M70 122h8v10h-8ZM84 122h8v10h-8ZM70 140h8v10h-8ZM84 140h8v10h-8ZM176 108h8v10h-8ZM190 108h8v10h-8ZM176 126h8v10h-8ZM190 126h8v10h-8ZM284 126h7v9h-7ZM297 126h7v9h-7ZM370 130h7v9h-7ZM383 130h7v9h-7Z';
const trees =
  'M16 186a15 15 0 1 1 20 0v18H16ZM122 190a13 13 0 1 1 18 0v14h-18ZM252 186a16 16 0 1 1 22 0v18h-22ZM346 192a12 12 0 1 1 16 0v12h-16Z';
const backHill = 'M0 186c70-24 150-20 220-2s130 12 180-10v46H0Z';

/** A skyline, houses and trees behind two hills, as wide as the screen. */
export const TownIllustration = () => {
  const color = useAppSelector(selectBrandColor);
  return (
    <Svg
      width="100%"
      height={dimensions.fullHeight * 0.26}
      viewBox="0 0 400 220"
      preserveAspectRatio="none"
      aria-hidden
    >
      <Path d={skyline} fill={color} fillOpacity={0.2} />
      <Path d={quarter} fill={color} fillOpacity={0.55} />
      <Path d={quarterWindows} fill={appColors.crgbaffff40} />
      <Path d={trees} fill={color} />
      <Path d={backHill} fill={color} />
      <Path d={backHill} fill="rgba(255,255,255,0.3)" />
      <Path d="M0 206c90-20 170-8 240-2s120-2 160-14v30H0Z" fill={appColors.crgbaffff40} />
    </Svg>
  );
};
