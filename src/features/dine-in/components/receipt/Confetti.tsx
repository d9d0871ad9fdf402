import { StyleSheet } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { appColors } from '@/ui/tokens/colors';

const colours = [appColors.c54C06C, appColors.cFFAEBC, appColors.cFFAD00, appColors.cB4F8C8];

/**
 * All dots are near the left and right edges, so that the text between them stays readable. Steps of 37 and 29 make
 * them look random.
 */
const dots = Array.from({ length: 32 }, (_, index) => {
  const distance = ((index * 37) % 100) * 0.1;
  return { x: index % 2 ? distance : 100 - distance, y: 3 + ((index * 29) % 40), size: 1.5 + (index % 3) * 0.5 };
});

/** The background of the amount that the guest has saved. */
export const Confetti = () => (
  <Svg width="100%" height="100%" style={[StyleSheet.absoluteFill]} aria-hidden>
    {dots.map(({ x, y, size }, index) => (
      <Circle key={index} cx={`${x}%`} cy={y} r={size} fill={colours[index % colours.length]} />
    ))}
  </Svg>
);
