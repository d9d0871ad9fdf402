import { ScrollView, StyleSheet, View } from 'react-native';
import type { OutletBanner } from '@/constants/records/offer';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { dimensions } from '@/ui/tokens/dimensions';
import { onPressBanner } from '../../actions/onPressBanner';
import { useBannerName } from '../banners/useBannerName';

const W = dimensions.fullWidth;
const tileHeight = 0.747 * W - 120;

interface Look {
  width: number;
  height: number;
  /** Keeps the words at a picture's edge where the place has another shape. */
  isStretched?: boolean;
}
interface RowLooks {
  single: Look;
  tile: Look;
}

const Banner = ({ banner, look: { isStretched, ...size } }: { banner: OutletBanner; look: Look }) => {
  const dispatch = useAppDispatch();
  return (
    <AppTouchable
      role="link"
      aria-label={useBannerName(banner)}
      hitSlop={0}
      onPress={() => dispatch(onPressBanner(banner))}
    >
      <AppFastImage
        source={{ uri: banner.image }}
        contentFit={isStretched ? 'fill' : 'cover'}
        style={[styles.picture, size]}
      />
    </AppTouchable>
  );
};

const BannerRow = ({ data, single, tile }: RowLooks & { data: OutletBanner[] }) => {
  const [first] = data;
  if (!first) return null;
  if (data.length === 1) {
    return (
      <View style={styles.single}>
        <Banner banner={first} look={single} />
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
      {data.map((banner, place) => (
        <Banner key={place} banner={banner} look={tile} />
      ))}
    </ScrollView>
  );
};

export const PrimaryBannerList = () => {
  const data = useAppSelector((state) => state.offersBannersState.bannerList);
  return (
    <BannerRow
      data={data ?? []}
      single={{ width: 0.92 * W, height: 0.53 * W }}
      tile={{ width: 0.747 * W, height: tileHeight, isStretched: true }}
    />
  );
};

export const SecondaryBannerList = ({ data }: { data: OutletBanner[] }) => (
  <BannerRow
    data={data}
    single={{ width: W - 30, height: (0.53 * W) / 1.53 }}
    tile={{ width: (0.747 * W) / 1.2, height: tileHeight }}
  />
);

const styles = StyleSheet.create({
  single: { alignItems: 'center', marginBottom: 15 },
  list: { marginBottom: 15 },
  row: { gap: 5, paddingLeft: 10, paddingRight: 15 },
  picture: { borderRadius: 12, borderCurve: 'continuous' },
});
