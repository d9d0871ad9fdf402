import { fixedSizeOf } from './SmoothView';
import { squirclePath } from './Squircle';

const card = { height: 40, width: 120 };

it.each([
  ['a single style', card, card],
  ['several styles', card, [{ height: 1, width: 1 }, card, { height: 7 }]],
  ['no width or height', undefined, { flex: 1 }],
  ['a width of 0', undefined, { height: 40, width: 0 }],
  ['nested styles', undefined, [[card]]],
  ['a width in per cent', undefined, { height: 40, width: '50%' as const }],
])('before the first layout, the size of a view with %s is %j', (_, size, style) => {
  expect(fixedSizeOf(style)).toEqual(size);
});

/** How far the outline reaches to the right and down. */
const extentOf = (path: string) => {
  const points = [...path.matchAll(/[ML]\s*([\d.]+)[\s,]+([\d.]+)/g)];
  return [Math.max(...points.map(([, x]) => Number(x))), Math.max(...points.map(([, , y]) => Number(y)))];
};

it('the outline stays inside its container', () => {
  expect(extentOf(squirclePath({ width: 100, height: 40 }, { strokeWidth: 1 }))).toEqual([99, 39]);
  expect(squirclePath({ width: 0, height: 40 }, {})).toBe('');
});

it('only corners with a radius are rounded', () => {
  const path = squirclePath(card, { cornerRadius: 0, topLeftCornerRadius: 12, topRightCornerRadius: 12 });
  expect(path.match(/a/g)).toHaveLength(2);
});
