import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { NoAddresses } from '@/ui/illustrations/illustrations';
import { LogoImage } from '@/ui/layout/LogoImage';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { TownIllustration } from '../components/TownIllustration';
import { useLocating } from '../components/useLocating';

/** Asks new guests whether to find an outlet by the phone's position or by an address. */
export const OutletSelectionMethodScreen = () => {
  const navigation = useNavigation();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const { isLocating, locate } = useLocating();

  const panel = (
    <View style={styles.panel}>
      <View style={styles.logo}>
        <LogoImage />
      </View>
      <AppText role="heading" size={16} type="black" uppercase color={appColors.crgba078}>
        {label('help_up_find_you', 'HELP US FIND YOU')}
      </AppText>
      <AppText size={16} lineHeight={22} color={appColors.crgba078} style={styles.description}>
        {label('smooth_delivery_experience', 'For a smooth delivery experience allow us to detect your location')}
      </AppText>
      <View style={styles.buttons}>
        <View style={styles.narrow}>
          <AppButton
            title={label('no_thanks', 'NO THANKS')}
            titleFontType="bold"
            titleStyle={[styles.title, { color: appColors.crgba087 }]}
            disabled={isLocating}
            onPress={() => navigation.navigate('search-delivery-address-screen')}
            style={[styles.button, styles.outlined]}
          />
        </View>
        <View style={styles.wide}>
          <AppButton
            title={label('locate_nearest_store', 'LOCATE NEAREST STORE')}
            titleFontType="bold"
            titleStyle={styles.title}
            disabled={isLocating}
            isBusy={isLocating}
            onPress={locate}
            style={styles.button}
          />
        </View>
      </View>
    </View>
  );

  return (
    <ScreenFrame
      isScrolling={false}
      backgroundColor={appColors.cf2f2f2}
      contentStyle={styles.screen}
      footer={panel}
      footerColor={appColors.cfff}
    >
      <View style={styles.illustration}>
        <NoAddresses color={brandColor} width={dimensions.fullWidth * 0.74} />
      </View>
      <TownIllustration />
    </ScreenFrame>
  );
};

const { fullHeight, fullWidth } = dimensions;
const margin = fullWidth * 0.08;

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end' },
  illustration: { position: 'absolute', left: 38, top: fullHeight * 0.093, transform: [{ rotate: '10deg' }] },
  panel: { padding: margin },
  logo: { alignItems: 'flex-start', marginLeft: fullWidth * -0.04, marginBottom: fullHeight * 0.037 },
  description: { marginTop: 15 },
  buttons: { flexDirection: 'row', gap: 10, marginTop: fullHeight * 0.037 },
  narrow: { flex: 1 },
  wide: { flex: 2 },
  button: { height: 46, paddingHorizontal: 4 },
  outlined: { backgroundColor: appColors.cfff, borderColor: appColors.crgba078, borderWidth: 1 },
  title: { fontSize: 12 },
});
