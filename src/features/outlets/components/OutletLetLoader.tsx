import { StyleSheet, View } from 'react-native';
import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { dimensions } from '@/ui/tokens/dimensions';
import { ListFooterArt } from './ListFooterArt';

const width = dimensions.fullWidth;
const height = dimensions.fullHeight * 0.7;

type Block = readonly [x: number, y: number, width: number, height: number, radius?: number];

const outletAt = (y: number): Block[] => {
  const addressY = y + width * 0.038 + 15;
  const distanceY = addressY + width * 0.03 + 5;
  return [
    [16, y, width * 0.45, width * 0.038],
    [18, addressY, width * 0.78, width * 0.03],
    [18, distanceY, width / 1.6, width * 0.03],
  ];
};

/** The height of each row, including the gap below it. */
const rowHeights = {
  title: width * 0.045 + 30,
  search: width * 0.068 + 35,
  nearest: width * 0.045 + 53,
  outlet: width * 0.068 + 65,
};
const titleY = 28;
const searchY = titleY + rowHeights.title;
const nearestY = searchY + rowHeights.search;
const firstOutletY = nearestY + rowHeights.nearest;
const secondOutletY = firstOutletY + rowHeights.outlet;

const blocks: Block[] = [
  [16, titleY, width * 0.55, width * 0.045],
  [16, searchY, width - 32, 50, 12],
  [0, nearestY, width, 50],
  ...outletAt(firstOutletY),
  ...outletAt(secondOutletY),
];

const OutletListSkeleton = () => (
  <ContentLoader
    width={width}
    height={height}
    viewBox={`0 0 ${width} ${height}`}
    speed={0.3}
    backgroundColor="#ececec"
    foregroundColor="#c9c9c9"
    aria-hidden
  >
    {blocks.map(([x, y, blockWidth, blockHeight, radius = 4]) => (
      <Rect key={y} x={x} y={y} width={blockWidth} height={blockHeight} rx={radius} ry={radius} />
    ))}
  </ContentLoader>
);

/** Shown in the outlet sheet until its opening animation has ended and the outlets have loaded. */
export const OutletLetLoader = () => (
  <View style={styles.panel}>
    <OutletListSkeleton />
    <ListFooterArt />
  </View>
);

const styles = StyleSheet.create({ panel: { flex: 1 } });
