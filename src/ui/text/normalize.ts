import { PixelRatio } from 'react-native';
import { system } from '@/platform/system';
import { dimensions } from '@/ui/tokens/dimensions';

/** A size drawn for a window 320 wide, scaled to this one. Android's texts run wider, so they are 2 smaller. */
export const normalize = (size: number) => {
  const scaled = Math.round(PixelRatio.roundToNearestPixel((size * dimensions.fullWidth) / 320));
  return system === 'android' ? scaled - 2 : scaled;
};
