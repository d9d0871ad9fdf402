import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectImmersiveBanner } from '@/store/slices/offersBannersState';
import { dimensions } from '@/ui/tokens/dimensions';
import { BannerLink } from './BannerLink';

/** The top of home has the same colour as this banner. */
export const ImmersiveBanner = () => {
  const banner = useAppSelector(selectImmersiveBanner);
  if (!banner) return null;
  return <BannerLink isDimming banner={banner} style={styles.banner} pictureStyle={styles.picture} />;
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
