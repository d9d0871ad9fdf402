import { appColors } from '@/ui/tokens/colors';
import { homeHeaderColor } from './homeHeaderColor';

const loadedAndOpen = { isLoading: false, isAnythingOff: false };

it.each([
  ['#4F7F3C', '#4F7F3C'],
  ['4F7F3C', appColors.cFCFAF6],
  [null, appColors.cFCFAF6],
])('with the banner colour %s, the header is %s', (immersiveColor, color) => {
  expect(homeHeaderColor({ ...loadedAndOpen, immersiveColor })).toBe(color);
});
