import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectAppFooterLogo, selectBrandColor, selectSecondaryColor } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';

interface PassHeaderStripProps {
  title: string;
  hasRoundLogo?: boolean;
}

/** The title and the logo at the top of a voucher pass. */
export const PassHeaderStrip = ({ title, hasRoundLogo }: PassHeaderStripProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const color = useAppSelector(selectSecondaryColor);
  const uri = useAppSelector(selectAppFooterLogo);
  const backgroundColor = getBrandColorWithOpacity(0.1, color);
  return (
    <View style={[styles.strip, { backgroundColor, borderBottomColor: brandColor }]}>
      <AppText role="heading" aria-level={2} type="bold" size={18} numberOfLines={1} color={color} style={styles.title}>
        {title}
      </AppText>
      <AppFastImage
        source={{ uri }}
        contentFit="contain"
        hideLoaderAndHideErrorView
        style={[styles.logo, hasRoundLogo && styles.round]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 15,
    borderBottomWidth: 1,
  },
  title: { flexShrink: 1 },
  logo: { width: 28, height: 28 },
  round: { borderRadius: 14, backgroundColor: appColors.cfff },
});
