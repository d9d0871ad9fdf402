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
import { loadAsync } from 'expo-font';
import { report } from '@/api/report';
import { appFont, type FontFamily } from './fonts';

/** The faces that the first screen may show. */
const firstFaces = {
  'Metropolis-Light': require('@/assets/fonts/Metropolis-Light.otf'),
  'Metropolis-Regular': require('@/assets/fonts/Metropolis-Regular.otf'),
  'Metropolis-Medium': require('@/assets/fonts/Metropolis-Medium.otf'),
  'Metropolis-SemiBold': require('@/assets/fonts/Metropolis-SemiBold.otf'),
  'Metropolis-Bold': require('@/assets/fonts/Metropolis-Bold.otf'),
  'Metropolis-Black': require('@/assets/fonts/Metropolis-Black.otf'),
  'Metropolis-BoldItalic': require('@/assets/fonts/Metropolis-BoldItalic.otf'),
  'Metropolis-RegularItalic': require('@/assets/fonts/Metropolis-RegularItalic.otf'),
  'kov-coin': require('@/assets/fonts/kov-coin.ttf'),
};

/** Urbanist and Arimo stand in for two families that are not free. */
const laterFaces: Record<Exclude<FontFamily, keyof typeof firstFaces | typeof appFont.Wallpoet>, number> = {
  'MuktaVaani-Light': MuktaVaani_300Light,
  'MuktaVaani-Regular': MuktaVaani_400Regular,
  'MuktaVaani-Medium': MuktaVaani_500Medium,
  'MuktaVaani-Bold': MuktaVaani_700Bold,
  'Shrikhand-Regular': Shrikhand_400Regular,
  'BalooBhai-Regular': BalooBhai_Regular400,
  'Gilroy-Light': Urbanist_300Light,
  'Gilroy-Regular': Urbanist_400Regular,
  'Gilroy-Medium': Urbanist_500Medium,
  'Gilroy-Bold': Urbanist_700Bold,
  Helvetica: Arimo_400Regular,
  'Helvetica-Bold': Arimo_700Bold,
};

const load = (faces: Record<string, number>) => loadAsync(faces).catch((error: unknown) => report('loadFonts', error));

/** Ends when the first screen can be drawn. A font that fails is replaced by the system's: the app starts all the same. */
export const loadFonts = async () => {
  await load(firstFaces);
  requestIdleCallback(() => void load({ ...laterFaces, [appFont.Wallpoet]: Wallpoet_400Regular }));
};
