import { loadAsync } from 'expo-font';
import { report } from '@/api/report';

/** The faces that texts are drawn in, and the coin. The others come with the first text that asks for them (`LateText`). */
const startFaces = {
  'Metropolis-Light': require('@/assets/fonts/Metropolis-Light.otf'),
  'Metropolis-Regular': require('@/assets/fonts/Metropolis-Regular.otf'),
  'Metropolis-Medium': require('@/assets/fonts/Metropolis-Medium.otf'),
  'Metropolis-SemiBold': require('@/assets/fonts/Metropolis-SemiBold.otf'),
  'Metropolis-Bold': require('@/assets/fonts/Metropolis-Bold.otf'),
  'Metropolis-Black': require('@/assets/fonts/Metropolis-Black.otf'),
  'kov-coin': require('@/assets/fonts/kov-coin.ttf'),
};

export type StartFace = keyof typeof startFaces;

/** Ends when the first screen can be drawn. A font that fails is replaced by the system's: the app starts all the same. */
export const loadFonts = () => loadAsync(startFaces).catch((error: unknown) => report('loadFonts', error));
