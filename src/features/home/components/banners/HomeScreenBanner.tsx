import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PRIMARY_BANNERS_SECTION, SECONDARY_BANNERS_SECTION, TARTARY_BANNERS_SECTION } from '@/constants/appConstants';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoadingBannerList } from '@/store/slices/offersBannersState';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { BannerCarousel } from './BannerCarousel';

const width = dimensions.fullWidth - 32;
/** Rows below each other move at their own pace. */
const looks = {
  [PRIMARY_BANNERS_SECTION]: { list: 'bannerList', height: width * 0.5, scrollAnimationDuration: 200 },
  [SECONDARY_BANNERS_SECTION]: { list: 'secondaryBanners', height: width * 0.248, scrollAnimationDuration: 300 },
  [TARTARY_BANNERS_SECTION]: { list: 'ternaryBanners', height: width * 0.248, scrollAnimationDuration: 400 },
} as const;

/** The dots of several banners, with what stands around them. */
const DOTS_HEIGHT = 28;

/**
 * Banners that the guest does not wait for have their room kept: the dishes below stay where they are. Where the outlet has
 * said that it has none, nobody waits for them again.
 */
export const HomeScreenBanner = ({ bannerType }: { bannerType: keyof typeof looks }) => {
  const { list, ...look } = looks[bannerType];
  const banners = useAppSelector((state) => state.offersBannersState[list]);
  const isAwaited = useAppSelector(selectIsLoadingBannerList) && !banners;
  const [isLate, setIsLate] = useState(isAwaited);
  if (isAwaited && !isLate) setIsLate(true);
  if (!isAwaited && !banners?.length) return null;
  return (
    <View style={isLate && { minHeight: look.height + DOTS_HEIGHT }}>
      {isAwaited ? (
        <View style={[styles.awaited, { height: look.height }]} />
      ) : (
        <BannerCarousel bannerData={banners ?? []} {...look} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  awaited: { marginHorizontal: 16, borderRadius: 8, backgroundColor: appColors.cf3f3f3 },
});
