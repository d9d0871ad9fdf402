import { sizeIn } from './SmoothView';
import { squirclePath } from './Squircle';

const card = { height: 40, width: 120 };

it.each([
  ['one style', card, card],
  ['the last entry with both sides', [{ height: 1, width: 1 }, card, { height: 7 }], card],
  ['no sides', { flex: 1 }, undefined],
  ['a side that is 0', { height: 40, width: 0 }, undefined],
  ['a list within the list', [[card]], undefined],
  ['a share of the container', { height: 40, width: '50%' as const }, undefined],
])('knows its size before the first layout from %s', (_, style, size) => {
  expect(sizeIn(style)).toEqual(size);
});

/** The rectangle that the outline fills, from its absolute points. */
const extentOf = (path: string) => {
  const points = [...path.matchAll(/[ML]\s*([\d.]+)[\s,]+([\d.]+)/g)];
  return [Math.max(...points.map(([, x]) => Number(x))), Math.max(...points.map(([, , y]) => Number(y)))];
};

it('keeps the outline inside the container', () => {
  expect(extentOf(squirclePath({ width: 100, height: 40 }, { strokeWidth: 1 }))).toEqual([99, 39]);
  expect(squirclePath({ width: 0, height: 40 }, {})).toBe('');
});

it('rounds only the corners that have a radius', () => {
  const path = squirclePath(card, { cornerRadius: 0, topLeftCornerRadius: 12, topRightCornerRadius: 12 });
  expect(path.match(/a/g)).toHaveLength(2);
});
