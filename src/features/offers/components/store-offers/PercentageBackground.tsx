import { StyleSheet, View } from 'react-native';
import Svg, { Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { percent } from '@/ui/icons/drawings';

interface PercentageBackgroundProps {
  /** The restaurant's brand colour. */
  color: string;
}

/** A light background with a large percent sign that is cut off at the edge. */
export const PercentageBackground = ({ color }: PercentageBackgroundProps) => (
  <View style={StyleSheet.absoluteFill}>
    <Svg width="100%" height="100%" viewBox="0 0 185 166" preserveAspectRatio="none">
      <Defs>
        <LinearGradient id="ground" x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={color} stopOpacity={0.03} />
          <Stop offset="1" stopColor={color} stopOpacity={0.14} />
        </LinearGradient>
      </Defs>
      <Rect width={185} height={166} fill="white" />
      <Rect width={185} height={166} fill="url(#ground)" />
      <G transform="translate(92 62) scale(0.62)" fill={color} fillOpacity={0.08}>
        <Path d={percent[0]} />
      </G>
    </Svg>
  </View>
);
