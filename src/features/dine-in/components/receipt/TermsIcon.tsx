import Svg, { Path } from 'react-native-svg';

export const TermsIcon = ({ size, color }: { size: number; color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Path
      d="M6 3h8l4 4v14h-12zM14 3v4h4M9 12h6M9 16h6"
      fill="none"
      stroke={color}
      strokeWidth={1.7}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
