import type { FC } from 'react';
import Svg, { G, Path } from 'react-native-svg';
import type { OrderingModeKey } from '@/constants/records/outlet';

/** White on the dark panel: lines, areas, and areas that let some of it through. */
const picture = (pieces: { lines: string; areas: string; soft: string }) => {
  const Picture = () => (
    <Svg width={60} height={60} viewBox="0 0 60 60" aria-hidden>
      <Path d={pieces.soft} fill="white" fillOpacity={0.45} />
      <Path d={pieces.areas} fill="white" />
      <G fill="none" stroke="white" strokeWidth={4} strokeLinecap="round" strokeLinejoin="round">
        <Path d={pieces.lines} />
      </G>
    </Svg>
  );
  return Picture;
};

/** What stands for each ordering mode. */
export const servicePictures: Record<OrderingModeKey, FC> = {
  /** A motorbike with a box. */
  delivery: picture({
    soft: 'M5 12h18a2 2 0 0 1 2 2v13H3V14a2 2 0 0 1 2-2Z',
    areas: 'M3 41a11 11 0 0 1 11-11h13a3 3 0 0 1 3 3v7h17l1 5H23a10 10 0 0 0-20 0Z',
    lines: 'M7.5 47a5.5 5.5 0 1 0 11 0a5.5 5.5 0 1 0-11 0M43.5 47a5.5 5.5 0 1 0 11 0a5.5 5.5 0 1 0-11 0M47 41 41 16h-6',
  }),
  /** Someone who carries a package. */
  takeaway: picture({
    soft: 'M33 13h17a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H33a2 2 0 0 1-2-2V15a2 2 0 0 1 2-2Z',
    areas: 'M15 9a6.5 6.5 0 1 0 13 0a6.5 6.5 0 1 0-13 0ZM18 18h7a4 4 0 0 1 4 4v16H15V22a4 4 0 0 1 3-4ZM39 13h5v6h-5Z',
    lines: 'M19 38 12 56M24 38l7 8v10M24 23l6 9h14',
  }),
  /** A laid table. */
  dine_in: picture({
    soft: 'M16 31a14 14 0 0 1 28 0Z',
    areas: 'M27 14a3 3 0 1 0 6 0a3 3 0 1 0-6 0Z',
    lines: 'M5 36h50M13 36v20M47 36v20',
  }),
};
