import { isColor } from 'react-native-reanimated';
import { appColors } from '@/ui/tokens/colors';

interface HomeState {
  isLoading: boolean;
  isAnythingOff: boolean;
  /** The colour of the outlet's immersive banner. */
  immersiveColor?: string | null;
}

/** Ignores invalid colours, such as `4F7F3C`, because animating them would crash the app at every launch. */
export const homeHeaderColor = ({ isLoading, isAnythingOff, immersiveColor }: HomeState) => {
  if (isLoading) return appColors.cFCFAF6;
  if (isAnythingOff) return appColors.c4c4c4c;
  return isColor(immersiveColor) ? immersiveColor : appColors.cFCFAF6;
};
