import Svg, { G, Path } from 'react-native-svg';

interface IllustrationProps {
  /** The restaurant's colour. */
  color: string;
  width?: number;
}

/** "line" and "whiteLine" draw lines, the others fill areas. "soft", "tint", "shade" and "line" are translucent. */
type Tone = 'color' | 'soft' | 'tint' | 'shade' | 'white' | 'line' | 'whiteLine';
type Piece = readonly [tone: Tone, path: string];

const dot = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`;

/** Two eyes at the height `y`, with a smile below. */
const face = (x: number, y: number): Piece[] => [
  ['white', dot(x - 12, y, 3.5) + dot(x + 12, y, 3.5)],
  ['whiteLine', `M${x - 8} ${y + 9}q8 7 16 0`],
];

const surroundings: Piece[] = [
  ['tint', 'M22 84C18 44 50 14 96 12s84 26 82 68-34 60-80 60-72-16-76-56Z'],
  ['line', 'M30 28v10M25 33h10M172 114v8M168 118h8'],
  ['tint', dot(174, 30, 5) + dot(20, 118, 4)],
];

const illustration = (pieces: Piece[]) => {
  const Illustration = ({ color, width = 200 }: IllustrationProps) => {
    const looks = {
      color: { fill: color },
      soft: { fill: color, fillOpacity: 0.26 },
      tint: { fill: color, fillOpacity: 0.14 },
      shade: { fill: 'black', fillOpacity: 0.14 },
      white: { fill: 'white' },
      line: { stroke: color, strokeOpacity: 0.5 },
      whiteLine: { stroke: 'white' },
    };
    return (
      <Svg width={width} height={width * 0.8} viewBox="0 0 200 160" aria-hidden>
        <G fill="none" strokeWidth={3.5} strokeLinecap="round" strokeLinejoin="round">
          {[...surroundings, ...pieces].map(([tone, path], index) => (
            <Path key={index} d={path} {...looks[tone]} />
          ))}
        </G>
      </Svg>
    );
  };
  return Illustration;
};

/** A pin over a folded map. */
export const NoAddresses = illustration([
  ['white', 'M38 98l41-12 42 12 41-12v46l-41 12-42-12-41 12Z'],
  ['soft', 'M38 98l41-12 42 12 41-12v46l-41 12-42-12-41 12Z'],
  ['tint', 'M38 98l41-12v46l-41 12ZM121 98l41-12v46l-41 12Z'],
  ['shade', 'M82 117a18 5 0 1 0 36 0a18 5 0 1 0-36 0Z'],
  ['color', 'M100 22a36 36 0 0 1 36 36c0 27-36 58-36 58S64 85 64 58a36 36 0 0 1 36-36Z'],
  ...face(100, 53),
]);

/** Two cards. */
export const NoPaymentMethods = illustration([
  ['white', 'M70 33l82-11a9 9 0 0 1 10 8l8 56-108 14-8-57a9 9 0 0 1 8-10Z'],
  ['soft', 'M70 33l82-11a9 9 0 0 1 10 8l8 56-108 14-8-57a9 9 0 0 1 8-10Z'],
  ['color', 'M44 50h104a10 10 0 0 1 10 10v62a10 10 0 0 1-10 10H44a10 10 0 0 1-10-10V60a10 10 0 0 1 10-10Z'],
  ['shade', 'M34 64h124v14H34Z'],
  ...face(96, 97),
]);

/** A price tag. */
export const NoOffers = illustration([
  ['color', 'M95 32a9 9 0 0 1 10 0l36 24a9 9 0 0 1 4 8v62a10 10 0 0 1-10 10H65a10 10 0 0 1-10-10V64a9 9 0 0 1 4-8Z'],
  ['white', dot(100, 54, 7)],
  ['line', 'M100 54c-2-22 8-36 30-38'],
  ...face(100, 88),
  ['whiteLine', 'M78 118h44'],
]);

/** A ticket with its stub. */
export const NoVouchers = illustration([
  [
    'color',
    'M42 46h116a8 8 0 0 1 8 8v18a12 12 0 0 0 0 24v18a8 8 0 0 1-8 8H42a8 8 0 0 1-8-8V96a12 12 0 0 0 0-24V54a8 8 0 0 1 8-8Z',
  ],
  ['whiteLine', 'M128 56v6M128 72v6M128 88v6M128 104v6'],
  ['shade', 'M128 46h30a8 8 0 0 1 8 8v18a12 12 0 0 0 0 24v18a8 8 0 0 1-8 8h-30Z'],
  ...face(86, 80),
]);

/** A receipt. */
export const NoBillPayments = illustration([
  ['color', 'M70 22h60a8 8 0 0 1 8 8v108l-12.7-9-12.7 9-12.6-9-12.7 9-12.7-9-12.6 9V30a8 8 0 0 1 8-8Z'],
  ['whiteLine', 'M78 40h22M118 40h4M78 52h14M118 52h4'],
  ...face(100, 78),
  ['whiteLine', 'M78 108h44'],
]);

/** A steaming bowl. */
export const NoOrders = illustration([
  ['line', 'M78 24c-6 7 6 11 0 18M100 18c-6 7 6 11 0 18M122 24c-6 7 6 11 0 18'],
  ['white', 'M56 76a21 21 0 0 1 32-18a20 20 0 0 1 32 0a17 17 0 0 1 25 18Z'],
  ['line', 'M56 74a21 21 0 0 1 32-16a20 20 0 0 1 32 0a17 17 0 0 1 25 16'],
  ['color', 'M46 74h108a4 4 0 0 1 4 4c0 32-20 54-42 56H84c-22-2-42-24-42-56a4 4 0 0 1 4-4Z'],
  ['shade', 'M42 78a4 4 0 0 1 4-4h108a4 4 0 0 1 4 4l-.7 7H42.7Z'],
  ...face(100, 101),
]);

/** An empty paper bag. */
export const EmptyCart = illustration([
  ['line', 'M78 62V48a22 22 0 0 1 44 0v14'],
  ['white', 'M56 58h88l8 78H48Z'],
  ['color', 'M56 58h88l8 78H48Z'],
  ['tint', 'M48 136l4-38h96l4 38Z'],
  ['shade', 'M62 144a38 6 0 1 0 76 0a38 6 0 1 0-76 0Z'],
  ...face(100, 86),
]);

/** A magnifying glass. */
export const NoSearchResults = illustration([
  ['color', 'M128 104l34 32a9 9 0 0 1-13 13l-33-33Z'],
  ['color', dot(92, 76, 48)],
  ['white', dot(92, 76, 38)],
  ['soft', dot(92, 76, 38)],
  ['color', dot(80, 70, 3.5) + dot(104, 70, 3.5)],
  ['line', 'M82 88q10-7 20 0'],
]);

/** A cloud with an unplugged cable. */
export const NoConnection = illustration([
  ['line', 'M56 92v20a14 14 0 0 0 14 14h4M138 126h10a14 14 0 0 1 14 14v6'],
  ['color', 'M82 112h8a3 3 0 0 1 3 3v22a3 3 0 0 1-3 3h-8a12 12 0 0 1-12-12v-4a12 12 0 0 1 12-12Z'],
  ['color', 'M93 118h9a2 2 0 0 1 0 4h-9ZM93 130h9a2 2 0 0 1 0 4h-9Z'],
  ['color', 'M123 112h14a3 3 0 0 1 3 3v22a3 3 0 0 1-3 3h-14a3 3 0 0 1-3-3v-22a3 3 0 0 1 3-3Z'],
  ['whiteLine', 'M124 120h5M124 132h5'],
  ['color', 'M62 96a26 26 0 0 1 2-52a38 38 0 0 1 72-4a28 28 0 0 1 4 56Z'],
  ...face(100, 64),
]);
