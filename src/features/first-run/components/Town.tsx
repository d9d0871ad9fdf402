import Svg, { Path } from 'react-native-svg';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors } from '@/ui/tokens/colors';

const houses =
  'M0 60h18V44l16-14 16 14v16h14V26h30v34h12V48l20-17 20 17v12h10V20h12V10h14v10h12v40h14V40l18-15 18 15v20h10V30h34v30h12V46l16-14 16 14v14h12V22h28v38h20V60h12v60H0Z';
const windows =
  'M72 34h6v8h-6ZM82 34h6v8h-6ZM72 48h6v8h-6ZM82 48h6v8h-6ZM164 28h6v8h-6ZM176 28h6v8h-6ZM164 42h6v8h-6ZM176 42h6v8h-6Z';

/** Roofs behind two hills, as wide as the screen. */
export const Town = () => (
  <Svg width="100%" height={120} viewBox="0 0 400 120" preserveAspectRatio="none" aria-hidden>
    <Path d={houses} fill={useAppSelector(selectBrandColor)} />
    <Path d={windows} fill={appColors.crgbaffff40} />
    <Path d="M0 78c70-30 150-26 220-4s130 18 180-8v54H0Z" fill="rgba(255,255,255,0.3)" />
    <Path d="M0 100c90-26 170-8 240 0s120-2 160-18v38H0Z" fill={appColors.crgbaffff40} />
  </Svg>
);
