import { StyleSheet, View } from 'react-native';
import { PRIMARY_BANNERS_SECTION, SECONDARY_BANNERS_SECTION, TARTARY_BANNERS_SECTION } from '@/constants/appConstants';
import { useHasBeen } from '@/shell/useHasBeen';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoadingBannerList } from '@/store/slices/offersBannersState';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { BannerCarousel } from './BannerCarousel';

const width = dimensions.fullWidth - 32;
const looks = {
  [PRIMARY_BANNERS_SECTION]: { list: 'bannerList', height: width * 0.5, scrollAnimationDuration: 200 },
  [SECONDARY_BANNERS_SECTION]: { list: 'secondaryBanners', height: width * 0.248, scrollAnimationDuration: 300 },
  [TARTARY_BANNERS_SECTION]: { list: 'ternaryBanners', height: width * 0.248, scrollAnimationDuration: 400 },
} as const;

/** The height of the dots below the banners, with their margins. */
const DOTS_HEIGHT = 28;

/**
 * Reserves space while the banners load, so that the dishes below don't move. Doesn't do so again once the outlet is
 * known to have no banners.
 */
export const HomeScreenBanner = ({ bannerType }: { bannerType: keyof typeof looks }) => {
  const { list, ...look } = looks[bannerType];
  const banners = useAppSelector((state) => state.offersBannersState[list]);
  // `undefined` until the outlet's banners have loaded once. Later requests don't hide them.
  const isFirstLoad = banners === undefined;
  const isLoading = useAppSelector(selectIsLoadingBannerList) && isFirstLoad;
  const wasLoading = useHasBeen(isLoading);
  if (!isLoading && !banners?.length) return null;
  return (
    <View style={wasLoading && { minHeight: look.height + DOTS_HEIGHT }}>
      {isLoading ? (
        <View style={[styles.placeholder, { height: look.height }]} />
      ) : (
        <BannerCarousel bannerData={banners ?? []} {...look} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  placeholder: { marginHorizontal: 16, borderRadius: 8, backgroundColor: appColors.cf3f3f3 },
});
