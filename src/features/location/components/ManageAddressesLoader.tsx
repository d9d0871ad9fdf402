import { StyleSheet, View } from 'react-native';
import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

const width = dimensions.fullWidth;
const inner = width - 60;
const tops = [42, 178, 314];

/** Skeleton of the list of saved addresses. */
export const ManageAddressesLoader = () => (
  <View style={styles.list}>
    {tops.map((top) => (
      <View key={top} style={[styles.card, { top }]} />
    ))}
    <ContentLoader
      width={width}
      height={443}
      speed={0.9}
      backgroundColor="#ececec"
      foregroundColor="#c9c9c9"
      aria-hidden
    >
      {tops.flatMap((top) => [
        <Rect key={`${top} icon`} x={30} y={top + 15} width={20} height={20} rx={10} />,
        <Rect key={`${top} name`} x={62} y={top + 16} width={inner * 0.4} height={18} rx={4} />,
        <Rect key={`${top} first line`} x={30} y={top + 45} width={inner * 0.95} height={14} rx={3} />,
        <Rect key={`${top} second line`} x={30} y={top + 65} width={inner * 0.9} height={14} rx={3} />,
        <Rect key={`${top} edit`} x={30} y={top + 94} width={38} height={15} rx={4} />,
        <Rect key={`${top} delete`} x={88} y={top + 94} width={50} height={15} rx={4} />,
      ])}
    </ContentLoader>
  </View>
);

const styles = StyleSheet.create({
  list: { height: 443 },
  card: {
    position: 'absolute',
    left: 15,
    width: width - 30,
    height: 124,
    borderWidth: 1,
    borderColor: appColors.e2ddd,
    borderRadius: 8,
  },
});
