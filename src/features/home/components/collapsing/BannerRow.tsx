import { ScrollView, StyleSheet, View } from 'react-native';
import type { OutletBanner } from '@/constants/records/offer';
import { useAppSelector } from '@/store/hooks';
import { dimensions } from '@/ui/tokens/dimensions';
import { BannerLink } from '../banners/BannerLink';

const screenWidth = dimensions.fullWidth;
const tileHeight = 0.747 * screenWidth - 120;

interface Size {
  width: number;
  height: number;
}

interface BannerRowProps {
  data: OutletBanner[];
  /** The size of a banner if it is the only one. */
  single: Size;
  tile: Size;
  areTilesStretched?: boolean;
}

const BannerRow = ({ data, single, tile, areTilesStretched }: BannerRowProps) => {
  const [first] = data;
  if (!first) return null;
  if (data.length === 1) {
    return (
      <View style={styles.single}>
        <BannerLink banner={first} pictureStyle={[styles.picture, single]} />
      </View>
    );
  }
  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      directionalLockEnabled
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.row}
    >
      {data.map((banner, index) => (
        <BannerLink key={index} banner={banner} pictureStyle={[styles.picture, tile]} isStretched={areTilesStretched} />
      ))}
    </ScrollView>
  );
};

export const PrimaryBannerList = () => {
  const data = useAppSelector((state) => state.offersBannersState.bannerList);
  return (
    <BannerRow
      data={data ?? []}
      single={{ width: 0.92 * screenWidth, height: 0.53 * screenWidth }}
      tile={{ width: 0.747 * screenWidth, height: tileHeight }}
      areTilesStretched
    />
  );
};

export const SecondaryBannerList = ({ data }: { data: OutletBanner[] }) => (
  <BannerRow
    data={data}
    single={{ width: screenWidth - 30, height: (0.53 * screenWidth) / 1.53 }}
    tile={{ width: (0.747 * screenWidth) / 1.2, height: tileHeight }}
  />
);

const styles = StyleSheet.create({
  single: { alignItems: 'center', marginBottom: 15 },
  list: { marginBottom: 15 },
  row: { gap: 5, paddingLeft: 10, paddingRight: 15 },
  picture: { borderRadius: 12, borderCurve: 'continuous' },
});
