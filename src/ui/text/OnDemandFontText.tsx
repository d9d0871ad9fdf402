import { Arimo_400Regular } from '@expo-google-fonts/arimo/400Regular';
import { Arimo_700Bold } from '@expo-google-fonts/arimo/700Bold';
import { BalooBhai_Regular400 } from '@expo-google-fonts/baloo-bhai';
import { MuktaVaani_300Light } from '@expo-google-fonts/mukta-vaani/300Light';
import { MuktaVaani_400Regular } from '@expo-google-fonts/mukta-vaani/400Regular';
import { MuktaVaani_500Medium } from '@expo-google-fonts/mukta-vaani/500Medium';
import { MuktaVaani_700Bold } from '@expo-google-fonts/mukta-vaani/700Bold';
import { Shrikhand_400Regular } from '@expo-google-fonts/shrikhand/400Regular';
import { Urbanist_300Light } from '@expo-google-fonts/urbanist/300Light';
import { Urbanist_400Regular } from '@expo-google-fonts/urbanist/400Regular';
import { Urbanist_500Medium } from '@expo-google-fonts/urbanist/500Medium';
import { Urbanist_700Bold } from '@expo-google-fonts/urbanist/700Bold';
import { Wallpoet_400Regular } from '@expo-google-fonts/wallpoet/400Regular';
import { useFonts } from 'expo-font';
import { StyleSheet, Text, type TextProps } from 'react-native';
import type { StartupFont } from '@/ui/tokens/fontFiles';
import type { FontFamily } from '@/ui/tokens/fonts';
import { FittingText } from './FittingText';

type OnDemandFont = Exclude<FontFamily, StartupFont>;

/** Gilroy and Helvetica aren't free, so Urbanist and Arimo replace them. */
const onDemandFonts: Record<OnDemandFont, number> = {
  'Metropolis-RegularItalic': require('@/assets/fonts/Metropolis-RegularItalic.otf'),
  'Metropolis-BoldItalic': require('@/assets/fonts/Metropolis-BoldItalic.otf'),
  'MuktaVaani-Light': MuktaVaani_300Light,
  'MuktaVaani-Regular': MuktaVaani_400Regular,
  'MuktaVaani-Medium': MuktaVaani_500Medium,
  'MuktaVaani-Bold': MuktaVaani_700Bold,
  'Shrikhand-Regular': Shrikhand_400Regular,
  'BalooBhai-Regular': BalooBhai_Regular400,
  'Wallpoet-Regular': Wallpoet_400Regular,
  Wallpoet: Wallpoet_400Regular,
  'Gilroy-Light': Urbanist_300Light,
  'Gilroy-Regular': Urbanist_400Regular,
  'Gilroy-Medium': Urbanist_500Medium,
  'Gilroy-Bold': Urbanist_700Bold,
  Helvetica: Arimo_400Regular,
  'Helvetica-Bold': Arimo_700Bold,
};

export const isOnDemandFont = (family = ''): family is OnDemandFont => Object.hasOwn(onDemandFonts, family);

/** Loads the text's font when it is first needed, and hides the text until then, so that its letters don't jump. */
export const OnDemandFontText = ({ font, style, ...text }: TextProps & { font: OnDemandFont }) => {
  const [isLoaded, error] = useFonts({ [font]: onDemandFonts[font] });
  const TextComponent = text.adjustsFontSizeToFit ? FittingText : Text;
  return <TextComponent {...text} style={isLoaded || error ? style : [style, styles.waiting]} />;
};

/**
 * Leaves out the font's name, because phones would otherwise measure the text in the system font, and keep that size
 * after the right font has loaded.
 */
const styles = StyleSheet.create({ waiting: { opacity: 0, fontFamily: undefined } });
