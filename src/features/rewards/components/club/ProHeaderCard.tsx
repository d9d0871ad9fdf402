import { colord } from 'colord';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectAppFooterLogo, selectBrandColor } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** Weights the colours by how bright they look. Green looks much brighter than blue. */
const isDark = (color: string) => {
  const { r, g, b } = colord(color).toRgb();
  return (2126 * r + 7152 * g + 722 * b) / 10000 < 128;
};

export const ProHeaderCard = () => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const logo = useAppSelector(selectAppFooterLogo);
  const shade = isDark(brandColor) ? appColors.cc2c2c2 : appColors.c000;
  const words = [label('limitless', 'Limitless'), label('powerfull', 'Powerful'), label('exclusive', 'Exclusive')];
  return (
    <View style={[styles.card, { backgroundColor: brandColor, boxShadow: `10px 10px 0 ${shade}` }]}>
      <AppFastImage
        source={{ uri: logo }}
        hideLoaderAndHideErrorView
        contentFit="contain"
        tintColor={appColors.cfff}
        style={styles.logo}
      />
      <AppText size={15} numberOfLines={1} adjustsFontSizeToFit color={appColors.cfff}>
        {words.join(' • ')}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    width: '90%',
    marginTop: 16,
    marginBottom: 22,
    paddingTop: 8,
    paddingBottom: 14,
    paddingHorizontal: 12,
    borderRadius: 10,
  },
  logo: { width: 66, height: 66 },
});
