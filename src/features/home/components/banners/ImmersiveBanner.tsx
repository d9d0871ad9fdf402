import { StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { dimensions } from '@/ui/tokens/dimensions';
import { onPressBanner } from '../../actions/onPressBanner';
import { useBannerName } from './useBannerName';

/** Goes on in the colour that it gives the top of the screen. */
export const ImmersiveBanner = () => {
  const dispatch = useAppDispatch();
  const banner = useAppSelector((state) => state.offersBannersState.immersiveBanners?.[0]);
  const name = useBannerName(banner);
  if (!banner) return null;
  return (
    <AppTouchable
      role="link"
      aria-label={name}
      isDimming
      hitSlop={0}
      onPress={() => dispatch(onPressBanner(banner))}
      style={styles.banner}
    >
      <AppFastImage source={{ uri: banner.image }} contentFit="cover" style={styles.picture} />
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  banner: { marginBottom: 16 },
  picture: {
    width: dimensions.fullWidth,
    height: dimensions.fullWidth * 0.25,
    borderBottomLeftRadius: 15,
    borderBottomRightRadius: 15,
  },
});
