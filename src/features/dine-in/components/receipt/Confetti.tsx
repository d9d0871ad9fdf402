import { StyleSheet } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { appColors } from '@/ui/tokens/colors';

const colours = [appColors.c54C06C, appColors.cFFAEBC, appColors.cFFAD00, appColors.cB4F8C8];

/** Thick at both ends, and none behind the words. */
const dots = Array.from({ length: 32 }, (_, place) => {
  const distance = ((place * 37) % 100) * 0.1;
  return { x: place % 2 ? distance : 100 - distance, y: 3 + ((place * 29) % 40), size: 1.5 + (place % 3) * 0.5 };
});

/** Behind what the guest has saved. */
export const Confetti = () => (
  <Svg width="100%" height="100%" style={[StyleSheet.absoluteFill]} aria-hidden>
    {dots.map(({ x, y, size }, place) => (
      <Circle key={place} cx={`${x}%`} cy={y} r={size} fill={colours[place % colours.length]} />
    ))}
  </Svg>
);
