import { appColors } from '@/ui/tokens/colors';

interface HomeState {
  isLoading: boolean;
  isAnythingOff: boolean;
  /** Of the banner that the outlet shows at the top. */
  immersiveColor?: string | null;
}

export const homeHeaderColor = ({ isLoading, isAnythingOff, immersiveColor }: HomeState) => {
  if (isLoading) return appColors.cFCFAF6;
  return isAnythingOff ? appColors.c4c4c4c : immersiveColor || appColors.cFCFAF6;
};
