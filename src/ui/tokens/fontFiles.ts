import { loadAsync } from 'expo-font';
import { report } from '@/api/report';

/** The fonts that the first screen needs. `OnDemandFontText` loads the others when they are first used. */
const startupFonts = {
  'Metropolis-Light': require('@/assets/fonts/Metropolis-Light.otf'),
  'Metropolis-Regular': require('@/assets/fonts/Metropolis-Regular.otf'),
  'Metropolis-Medium': require('@/assets/fonts/Metropolis-Medium.otf'),
  'Metropolis-SemiBold': require('@/assets/fonts/Metropolis-SemiBold.otf'),
  'Metropolis-Bold': require('@/assets/fonts/Metropolis-Bold.otf'),
  'Metropolis-Black': require('@/assets/fonts/Metropolis-Black.otf'),
  'kov-coin': require('@/assets/fonts/kov-coin.ttf'),
};

export type StartupFont = keyof typeof startupFonts;

/** Never rejects. If loading fails, the app starts with the system's font. */
export const loadFonts = () => loadAsync(startupFonts).catch((error: unknown) => report('loadFonts', error));
