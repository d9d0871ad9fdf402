import Svg, { Path } from 'react-native-svg';

export const CheckMark = ({ size, color }: { size: number; color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 30 30" aria-hidden>
    <Path d="M5 16l7 7 14-16" fill="none" stroke={color} strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);
