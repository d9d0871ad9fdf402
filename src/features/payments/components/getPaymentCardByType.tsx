import type { ReactElement } from 'react';
import Svg, { Circle, Path, Rect, Text } from 'react-native-svg';

const edge = '#d5d9e0';

const cardWithWord = (text: string, fill: string, size: number, ground = '#fff') => (
  <>
    <Rect x={0.5} y={0.5} width={47} height={31} rx={4} fill={ground} stroke={edge} />
    <Text
      x={24}
      y={16 + size * 0.36}
      fill={fill}
      fontSize={size}
      fontFamily="sans-serif"
      fontWeight="800"
      fontStyle="italic"
      textAnchor="middle"
    >
      {text}
    </Text>
  </>
);

const cardWithDiscs = (left: string, right: string, middle: string) => (
  <>
    <Rect x={0.5} y={0.5} width={47} height={31} rx={4} fill="#fff" stroke={edge} />
    <Circle cx={18.5} cy={16} r={9} fill={left} />
    <Circle cx={29.5} cy={16} r={9} fill={right} />
    <Path d="M24 8.9a9 9 0 0 1 0 14.2a9 9 0 0 1 0-14.2Z" fill={middle} />
  </>
);

const plainCard = (
  <>
    <Rect x={0.5} y={0.5} width={47} height={31} rx={4} fill="#eef1f5" stroke={edge} />
    <Path d="M0 8h48v6H0Z" fill="#8b97a8" />
    <Path d="M7 21h14v3H7Z" fill="#b6c0cd" />
  </>
);

const brandCards: { [brand: string]: ReactElement } = {
  visa: cardWithWord('VISA', '#1a3f8f', 15),
  mastercard: cardWithDiscs('#e0342b', '#f2a33c', '#ee6c2f'),
  amex: cardWithWord('AMEX', '#fff', 13, '#2f6fb7'),
  discover: cardWithWord('DISC', '#e0762c', 13),
  jcb: cardWithWord('JCB', '#1f7a46', 15),
  unionpay: cardWithWord('UP', '#b3262e', 15),
  dinersclub: cardWithDiscs('#2a5d9c', '#2a5d9c', '#fff'),
};

/** The logo of a card brand, or a plain card if the app doesn't know the brand. */
export const getPaymentCardByType = (brand?: string | null) => (
  <Svg width={30} height={25} viewBox="0 0 48 32" aria-hidden>
    {brandCards[brand?.toLowerCase().trim() ?? ''] ?? plainCard}
  </Svg>
);
