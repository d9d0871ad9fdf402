import { PixelRatio } from 'react-native';
import { system } from '@/platform/system';
import { dimensions } from '@/ui/tokens/dimensions';

/** Scales a text size from a 320-wide design to this window. On Android, the result is 2 points smaller. */
export const normalize = (size: number) => {
  const scaled = Math.round(PixelRatio.roundToNearestPixel((size * dimensions.fullWidth) / 320));
  return system === 'android' ? scaled - 2 : scaled;
};
