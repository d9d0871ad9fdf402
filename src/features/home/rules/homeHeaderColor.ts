import { isColor } from 'react-native-reanimated';
import { appColors } from '@/ui/tokens/colors';

interface HomeState {
  isLoading: boolean;
  isAnythingOff: boolean;
  /** Of the banner that the outlet shows at the top. */
  immersiveColor?: string | null;
}

/** The colour is animated: one that is none, as `4F7F3C`, would end the app at every start. */
export const homeHeaderColor = ({ isLoading, isAnythingOff, immersiveColor }: HomeState) => {
  if (isLoading) return appColors.cFCFAF6;
  if (isAnythingOff) return appColors.c4c4c4c;
  return isColor(immersiveColor) ? immersiveColor : appColors.cFCFAF6;
};
