import { PixelRatio } from 'react-native';
import type { System } from '@/platform/system.types';
import { normalize } from './normalize';

jest.mock('@/platform/system', () => ({ system: 'ios' }));
jest.mock('@/ui/tokens/dimensions', () => ({ dimensions: { fullWidth: 375 } }));

it.each<[System, number, number, number, number]>([
  ['ios', 375, 2, 16, 19],
  ['android', 360, 3, 16, 16],
  ['android', 360, 3, 15, 15],
])('on %s with a width of %i and a pixel ratio of %i, size %i becomes %i', (system, fullWidth, ratio, size, scaled) => {
  jest.requireMock('@/platform/system').system = system;
  jest.requireMock('@/ui/tokens/dimensions').dimensions.fullWidth = fullWidth;
  jest.spyOn(PixelRatio, 'get').mockReturnValue(ratio);
  expect(normalize(size)).toBe(scaled);
});
