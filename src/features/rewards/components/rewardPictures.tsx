import Svg, { Circle, G, Path } from 'react-native-svg';

interface PictureProps {
  size: number;
}

/** A party popper. */
export const CelebrationPicture = ({ size }: PictureProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" aria-hidden>
    <Path d="M17 24 37 43 9 53a3 3 0 0 1-4-4Z" fill="#FFAD00" />
    <Path d="M14 31 29 46l-7 2.5L11.5 38Zm-6 14 7 6.5-6 2a3 3 0 0 1-4-4Z" fill="#F2563C" />
    <Path d="M16.5 23.5c2-2 8 1 13.5 6.5s8.800 11.5 6.800 13.5-8-1-13.5-6.5-8.800-11.5-6.800-13.5Z" fill="#C77F00" />
    <G fill="none" strokeWidth={3} strokeLinecap="round">
      <Path d="M28 26c3-5 1-9-3-13" stroke="#3299FF" />
      <Path d="M32 28c5-7 12-4 11-11-.5-4 3-7 7-6" stroke="#F2563C" />
      <Path d="M35 33c5-4 9-3 14 1" stroke="#1AAF65" />
    </G>
    <Circle cx={36} cy={9} r={2.5} fill="#FFAD00" />
    <Circle cx={53} cy={24} r={2.5} fill="#3299FF" />
    <Circle cx={13} cy={13} r={2.5} fill="#1AAF65" />
    <Circle cx={49} cy={45} r={2.5} fill="#FFAD00" />
    <Path d="m43 27 3-3 3 3-3 3Zm-22-19 2.5-2.5L26 8l-2.5 2.5Z" fill="#993366" />
  </Svg>
);

export const GiftPicture = ({ size }: PictureProps) => (
  <Svg width={size} height={size} viewBox="0 0 60 60" aria-hidden>
    <Path d="M9 27h42v25a4 4 0 0 1-4 4H13a4 4 0 0 1-4-4Z" fill="#FFAD00" />
    <Path d="M9 27h42v5H9Z" fill="#000" fillOpacity={0.14} />
    <Path d="M8 18h44a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3H8a3 3 0 0 1-3-3v-4a3 3 0 0 1 3-3Z" fill="#FFC53D" />
    <Path d="M25 18h10v38H25Z" fill="#F2563C" />
    <Path
      d="M30 18C22 18 14 15 15 9.5 16 4 26 6 30 18Zm0 0c8 0 16-3 15-8.5C44 4 34 6 30 18Z"
      fill="none"
      stroke="#F2563C"
      strokeWidth={4}
      strokeLinejoin="round"
    />
  </Svg>
);
