import { appColors } from '@/ui/tokens/colors';
import { homeHeaderColor } from './homeHeaderColor';

const atRest = { isLoading: false, isAnythingOff: false };

it.each([
  ['#4F7F3C', '#4F7F3C'],
  ['4F7F3C', appColors.cFCFAF6],
  [null, appColors.cFCFAF6],
])("takes the banner's colour only if it is one: %s", (immersiveColor, color) => {
  expect(homeHeaderColor({ ...atRest, immersiveColor })).toBe(color);
});
