import { StyleSheet, View } from 'react-native';
import Svg, { Line, Path } from 'react-native-svg';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

const width = dimensions.fullWidth * 0.9;
const height = 80;
const middle = height / 2;
const notch = 14;

/** A white strip with a round notch on each side. */
const paper =
  `M0 0H${width}V${middle - notch}A${notch} ${notch} 0 0 0 ${width} ${middle + notch}V${height}` +
  `H0V${middle + notch}A${notch} ${notch} 0 0 0 0 ${middle - notch}Z`;

/** The dashed line between an offer and its code, like the perforation of a ticket. */
export const TearLine = () => (
  <View aria-hidden style={styles.line}>
    <Svg width={width} height={height}>
      <Path d={paper} fill={appColors.cfff} />
      <Line
        x1={2 * notch}
        y1={middle}
        x2={width - 2 * notch}
        y2={middle}
        stroke={appColors.ccccccc}
        strokeWidth={1.5}
        strokeDasharray="6 6"
      />
    </Svg>
  </View>
);

/** How far the strip covers the parts above and below. Without an overlap, their edges would show as thin lines. */
const OVERLAP = 15.5;

const styles = StyleSheet.create({ line: { marginVertical: -OVERLAP, pointerEvents: 'none' } });
