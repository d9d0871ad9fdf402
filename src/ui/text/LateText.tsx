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
import type { StartFace } from '@/ui/tokens/fontFiles';
import type { FontFamily } from '@/ui/tokens/fonts';
import { FittingText } from './FittingText';

type LateFace = Exclude<FontFamily, StartFace>;

/** Urbanist and Arimo stand in for two families that are not free. */
const lateFaces: Record<LateFace, number> = {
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

export const isLateFace = (family = ''): family is LateFace => Object.hasOwn(lateFaces, family);

/** A text in a face that few screens use. It stays invisible until the face is here: its letters would jump otherwise. */
export const LateText = ({ face, style, ...text }: TextProps & { face: LateFace }) => {
  const [isHere, error] = useFonts({ [face]: lateFaces[face] });
  const Words = text.adjustsFontSizeToFit ? FittingText : Text;
  return <Words {...text} style={isHere || error ? style : [style, styles.waiting]} />;
};

/** Without the face's name, since Android and iOS would remember the size of the text in the system's letters. */
const styles = StyleSheet.create({ waiting: { opacity: 0, fontFamily: undefined } });
