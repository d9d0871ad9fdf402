import Svg, { G, Path } from 'react-native-svg';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';

/** A packed bag on the outlet's counter. */
export const TakeAwayInfoImage = ({ width }: { width: number }) => {
  const color = useAppSelector(selectBrandColor);
  return (
    <Svg width={width} height={(width * 2) / 3} viewBox="0 0 300 200" aria-hidden>
      <Path d="M30 112C22 54 82 18 150 18s132 34 122 94-60 74-122 74S38 168 30 112Z" fill={color} fillOpacity={0.14} />
      <Path d="M66 62h168v92H66Z" fill="white" />
      <Path d="M66 62h168v92H66Z" fill={color} fillOpacity={0.1} />
      <Path d="M54 160h192v28H54Z" fill="white" />
      <G fill={color}>
        <Path d="M54 160h192v28H54Z" fillOpacity={0.5} />
        <Path d="M46 148h208a6 6 0 0 1 6 6v8H40v-8a6 6 0 0 1 6-6Z" />
        <Path d="M62 30h24l-6 32a14 12 0 0 1-28 0ZM111 30h25v32a14 12 0 0 1-28 0ZM164 30h25l3 32a14 12 0 0 1-28 0ZM214 30h24l10 32a14 12 0 0 1-28 0Z" />
      </G>
      <Path
        d="M86 30h25l-3 32a14 12 0 0 1-28 0ZM136 30h28v32a14 12 0 0 1-28 0ZM189 30h25l6 32a14 12 0 0 1-28 0Z"
        fill="white"
      />
      <Path d="M112 92h62l6 56h-74Z" fill="#E3B885" />
      <Path d="M112 92h62l1.5 14h-65Z" fill="black" fillOpacity={0.1} />
      <G fill="none" stroke="#8A5A2B" strokeWidth={3.5} strokeLinecap="round">
        <Path d="M131 92v-6a12 12 0 0 1 24 0v6M134 129q9 8 18 0" />
      </G>
      <Path
        d="M129 119a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0-7 0ZM150 119a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0-7 0Z"
        fill="#8A5A2B"
      />
      <Path d="M194 112h26l-4 36h-18Z" fill="white" />
      <Path d="M191 106h32v7h-32ZM196.5 126h21l-1 10h-19Z" fill={color} />
      <Path d="M206 106l4-20 8-3" fill="none" stroke={color} strokeWidth={3.5} strokeLinecap="round" />
    </Svg>
  );
};
