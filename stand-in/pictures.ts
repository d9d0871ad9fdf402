import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

/** The foods that there are pictures of, with their files, and who brings them. */
const foods = {
  avocado: '1f951',
  bagel: '1f96f',
  baguette: '1f956',
  banana: '1f34c',
  'bento-box': '1f371',
  bread: '1f35e',
  'bubble-tea': '1f9cb',
  burger: '1f354',
  burrito: '1f32f',
  chocolate: '1f36b',
  coconut: '1f965',
  coffee: '2615',
  cookie: '1f36a',
  corn: '1f33d',
  croissant: '1f950',
  cupcake: '1f9c1',
  curry: '1f35b',
  custard: '1f36e',
  doughnut: '1f369',
  dumpling: '1f95f',
  flatbread: '1fad3',
  falafel: '1f9c6',
  fondue: '1fad5',
  fries: '1f35f',
  'fried-egg': '1f373',
  'fried-shrimp': '1f364',
  honey: '1f36f',
  'hot-dog': '1f32d',
  'ice-cream': '1f368',
  mango: '1f96d',
  milk: '1f95b',
  noodles: '1f35c',
  paella: '1f958',
  pancakes: '1f95e',
  pie: '1f967',
  pizza: '1f355',
  pot: '1f372',
  potato: '1f954',
  'poultry-leg': '1f357',
  rice: '1f35a',
  rider: '1f468-1f3fe',
  salad: '1f957',
  sandwich: '1f96a',
  'shaved-ice': '1f367',
  shortcake: '1f370',
  'soft-drink': '1f964',
  spaghetti: '1f35d',
  'stuffed-flatbread': '1f959',
  sushi: '1f363',
  'sweet-potato': '1f360',
  taco: '1f32e',
  'takeout-box': '1f961',
  tea: '1f375',
  'tropical-drink': '1f379',
  waffle: '1f9c7',
  watermelon: '1f349',
} as const;

/** What the food lies on: a light middle that falls off to the edge, and a deep tone below white words. */
const grounds = {
  tomato: ['#FFF1EC', '#F6B9A6', '#B8402B'],
  honey: ['#FFF8E4', '#F5D283', '#B9791A'],
  peach: ['#FFF5EA', '#F8C9A0', '#C0682E'],
  leaf: ['#F4FAEC', '#BDDAA0', '#4F7F3C'],
  mint: ['#EFFAF6', '#A9DACB', '#2F7568'],
  sky: ['#EFF7FC', '#A9CFE6', '#2F6A8C'],
  plum: ['#F9F1FA', '#D9B6DF', '#7A4585'],
  rose: ['#FFF1F4', '#F5B5C4', '#AE3F5C'],
  cocoa: ['#FBF3EC', '#DDBB9E', '#7C4E30'],
} as const;

export type GroundName = keyof typeof grounds;

const fileOf = (food: keyof typeof foods) =>
  fileURLToPath(import.meta.resolve(`@lobehub/fluent-emoji-3d/assets/${foods[food]}.webp`));

/** Once for each food, however often a picture shows it. */
const define = (names: Iterable<keyof typeof foods>) =>
  [...new Set(names)]
    .map((name) => {
      const data = readFileSync(fileOf(name)).toString('base64');
      return `<image id="${name}" width="100" height="100" href="data:image/webp;base64,${data}"/>`;
    })
    .join('');

interface Spot {
  /** The middle of the food. */
  x: number;
  y: number;
  size: number;
  turn?: number;
}

const draw = (food: string, { x, y, size, turn = 0 }: Spot) =>
  `<ellipse cx="${x}" cy="${y + size * 0.47}" rx="${size * 0.42}" ry="${size * 0.075}" fill="url(#shadow)"/>` +
  `<use href="#${food}" transform="translate(${x} ${y}) rotate(${turn}) scale(${size / 100}) translate(-50 -50)"/>`;

interface Shape {
  width: number;
  height: number;
  /** Where each food lies, by how many there are. Those behind come first. */
  spots: Spot[][];
  /** White words lie on it. */
  isDeep?: boolean;
  /** The upper edge has the deep tone alone, so that a screen can go on in it. */
  isFlush?: boolean;
}

const shapes: Record<string, Shape> = {
  square: { width: 400, height: 400, spots: [[{ x: 200, y: 194, size: 350 }]] },
  /** For dishes: some screens show them from edge to edge, others cut them to a square, and the food is whole in both. */
  broad: {
    width: 720,
    height: 340,
    spots: [
      [{ x: 360, y: 164, size: 292 }],
      [
        { x: 420, y: 122, size: 197, turn: 8 },
        { x: 324, y: 190, size: 252, turn: -4 },
      ],
      [
        { x: 360, y: 102, size: 178 },
        { x: 431, y: 200, size: 199, turn: 8 },
        { x: 295, y: 207, size: 214, turn: -6 },
      ],
    ],
  },
  /** For the tiles of categories: the food stays whole when the sides or the top are cut. */
  wide: {
    width: 640,
    height: 480,
    isDeep: true,
    spots: [[{ x: 320, y: 125, size: 230 }]],
  },
  /** Three foods in a loose group, with room for words on the left. */
  banner: {
    width: 1000,
    height: 500,
    isDeep: true,
    spots: [
      [{ x: 750, y: 245, size: 440 }],
      [
        { x: 854, y: 190, size: 300, turn: 8 },
        { x: 680, y: 268, size: 390, turn: -5 },
      ],
      [
        { x: 742, y: 140, size: 250, turn: -5 },
        { x: 868, y: 278, size: 280, turn: 8 },
        { x: 668, y: 312, size: 330, turn: -5 },
      ],
    ],
  },
  /** The same for the low banners, four times as wide as high. */
  strip: {
    width: 1000,
    height: 250,
    isDeep: true,
    isFlush: true,
    spots: [
      [{ x: 820, y: 122, size: 200 }],
      [
        { x: 890, y: 112, size: 170, turn: 8 },
        { x: 752, y: 128, size: 196, turn: -5 },
      ],
    ],
  },
};

const fontFile = new URL('../src/assets/fonts/Metropolis-Black.otf', import.meta.url);
const scripts = { devanagari: /\p{Script=Devanagari}/u, gujarati: /\p{Script=Gujarati}/u };

/** A picture can use no font but its own, and the headline's has Latin letters alone. */
const fontsFor = (words: string) => [
  fontFile,
  ...Object.entries(scripts)
    .filter(([, letters]) => letters.test(words))
    .map(([script]) => `@fontsource-variable/noto-sans-${script}/files/noto-sans-${script}-${script}-wght-normal.woff2`)
    .map((file) => new URL(import.meta.resolve(file))),
];
const withoutMarkup = (text: string) => text.replace(/[<>&"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Large words on the left of a banner, one line for each part between "|". */
const headline = (words: string, height: number) => {
  const lines = words.split('|');
  const fonts = fontsFor(words).map((file, place) => ({ name: `Font${place}`, data: readFileSync(file, 'base64') }));
  const faces = fonts.map(
    ({ name, data }) => `@font-face{font-family:${name};font-weight:100 900;src:url(data:;base64,${data})}`,
  );
  const family = [...fonts.map(({ name }) => name), 'sans-serif'].join();
  const top = height / 2 - (lines.length - 1) * 38 + 24;
  return `<style>${faces.join('')}</style><text font-family="${family}" font-weight="900" font-size="68" fill="#fff">${lines
    .map((line, index) => `<tspan x="64" y="${top + index * 76}">${withoutMarkup(line)}</tspan>`)
    .join('')}</text>`;
};

const isFood = (name: string): name is keyof typeof foods => Object.hasOwn(foods, name);

const draws = (
  { width, height, spots, isDeep, isFlush }: Shape,
  ground: GroundName,
  names: (keyof typeof foods)[],
  words: string,
) => {
  const [light, edge, deep] = grounds[ground];
  const [middle, rim] = isDeep ? [edge, deep] : [light, edge];
  const places = spots[names.length - 1] ?? [];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<defs><radialGradient id="ground" gradientUnits="userSpaceOnUse" cx="${places[0]?.x}" cy="${height * 0.45}" r="${width * 0.68}"><stop offset="0.1" stop-color="${middle}"/><stop offset="1" stop-color="${rim}"/></radialGradient><radialGradient id="shadow"><stop offset="0" stop-opacity="0.34"/><stop offset="0.5" stop-opacity="0.16"/><stop offset="1" stop-opacity="0"/></radialGradient><linearGradient id="edge" x2="0" y2="1"><stop stop-color="${deep}"/><stop offset="1" stop-color="${deep}" stop-opacity="0"/></linearGradient>${define(names)}</defs>
<rect width="${width}" height="${height}" fill="url(#ground)"/>${isFlush ? `<rect width="${width}" height="${height}" fill="url(#edge)"/>` : ''}${places.map((spot, index) => draw(names[index] ?? '', spot)).join('')}${words && headline(words, height)}</svg>`;
};

/**
 * The picture behind `/pictures/NAME.svg`. The name is GROUND/FOOD, with "broad/", "wide/", "banner/" or "strip/" before it, and up to
 * three foods joined by "+"; `words` are written on it. Nothing when it asks for what there is not.
 */
export const pictureNamed = (name: string, words = ''): string | undefined => {
  const parts = name.split('/');
  const names = (parts.pop() ?? '').split('+');
  const ground = parts.pop() ?? '';
  const shape = shapes[parts.pop() ?? 'square'];
  if (!shape?.spots[names.length - 1] || !Object.hasOwn(grounds, ground) || !names.every(isFood)) return undefined;
  return draws(shape, ground as GroundName, names, words);
};
