import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

/** The file names of all food pictures, and of the rider's picture. */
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

/** Each background has a light, a medium and a dark colour. Pictures with white text use the darker two. */
const backgrounds = {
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

export type BackgroundName = keyof typeof backgrounds;

const fileOf = (food: keyof typeof foods) =>
  fileURLToPath(import.meta.resolve(`@lobehub/fluent-emoji-3d/assets/${foods[food]}.webp`));

/** Embeds each food once, even if the picture shows it several times. */
const embedFoods = (names: Iterable<keyof typeof foods>) =>
  [...new Set(names)]
    .map((name) => {
      const data = readFileSync(fileOf(name)).toString('base64');
      return `<image id="${name}" width="100" height="100" href="data:image/webp;base64,${data}"/>`;
    })
    .join('');

interface Spot {
  /** The centre of the food. */
  x: number;
  y: number;
  size: number;
  turn?: number;
}

const drawFood = (food: string, { x, y, size, turn = 0 }: Spot) =>
  `<ellipse cx="${x}" cy="${y + size * 0.47}" rx="${size * 0.42}" ry="${size * 0.075}" fill="url(#shadow)"/>` +
  `<use href="#${food}" transform="translate(${x} ${y}) rotate(${turn}) scale(${size / 100}) translate(-50 -50)"/>`;

interface Shape {
  width: number;
  height: number;
  /** Positions for a single food, for two foods, and so on. Foods at the back come first. */
  spots: Spot[][];
  /** Dark enough for white text. */
  isDeep?: boolean;
  /** Has a plain colour at the top edge, so that the app's header above the picture can have the same one. */
  isFlush?: boolean;
}

const shapes: Record<string, Shape> = {
  square: { width: 400, height: 400, spots: [[{ x: 200, y: 194, size: 350 }]] },
  /** For dishes. The food is in the middle, because some screens crop the picture to a square. */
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
  /** For category tiles. The food is in the upper half, because the title covers the lower one. */
  wide: {
    width: 640,
    height: 480,
    isDeep: true,
    spots: [[{ x: 320, y: 125, size: 230 }]],
  },
  /** Has room for text on the left. */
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
  /** For low banners. Has room for text on the left. */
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

/** Pictures must contain all fonts they use. The usual font only has Latin letters, so other scripts need their own. */
const fontsFor = (words: string) => [
  fontFile,
  ...Object.entries(scripts)
    .filter(([, letters]) => letters.test(words))
    .map(([script]) => `@fontsource-variable/noto-sans-${script}/files/noto-sans-${script}-${script}-wght-normal.woff2`)
    .map((file) => new URL(import.meta.resolve(file))),
];
const escapeMarkup = (text: string) => text.replace(/[<>&"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const fontSize = 68;
const lineHeight = 76;
/** From the middle of a line down to its baseline. */
const baselineOffset = 24;

/** Large text on the left of a banner. "|" starts a new line. */
const headline = (words: string, height: number) => {
  const fonts = fontsFor(words).map((file, index) => ({ name: `Font${index}`, data: readFileSync(file, 'base64') }));
  const faces = fonts.map(
    ({ name, data }) => `@font-face{font-family:${name};font-weight:100 900;src:url(data:;base64,${data})}`,
  );
  const family = [...fonts.map(({ name }) => name), 'sans-serif'].join();

  const lines = words.split('|');
  const firstBaseline = height / 2 - ((lines.length - 1) * lineHeight) / 2 + baselineOffset;
  const spans = lines.map(
    (line, index) => `<tspan x="64" y="${firstBaseline + index * lineHeight}">${escapeMarkup(line)}</tspan>`,
  );
  return `<style>${faces.join('')}</style>
<text font-family="${family}" font-weight="900" font-size="${fontSize}" fill="#fff">${spans.join('')}</text>`;
};

const isFood = (name: string): name is keyof typeof foods => Object.hasOwn(foods, name);

const shadowGradient = `<radialGradient id="shadow">
<stop offset="0" stop-opacity="0.34"/><stop offset="0.5" stop-opacity="0.16"/><stop offset="1" stop-opacity="0"/>
</radialGradient>`;

const drawPicture = (
  { width, height, spots, isDeep, isFlush }: Shape,
  background: BackgroundName,
  names: (keyof typeof foods)[],
  words: string,
) => {
  const [light, medium, dark] = backgrounds[background];
  const [middle, rim] = isDeep ? [medium, dark] : [light, medium];
  const positions = spots[names.length - 1] ?? [];
  const fill = (gradient: string) => `<rect width="${width}" height="${height}" fill="url(#${gradient})"/>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<defs>
<radialGradient id="ground" gradientUnits="userSpaceOnUse" cx="${positions[0]?.x}" cy="${height * 0.45}" r="${width * 0.68}">
<stop offset="0.1" stop-color="${middle}"/><stop offset="1" stop-color="${rim}"/>
</radialGradient>
<linearGradient id="edge" x2="0" y2="1">
<stop stop-color="${dark}"/><stop offset="1" stop-color="${dark}" stop-opacity="0"/>
</linearGradient>
${shadowGradient}
${embedFoods(names)}
</defs>
${fill('ground')}
${isFlush ? fill('edge') : ''}
${positions.map((spot, index) => drawFood(names[index] ?? '', spot)).join('')}
${words && headline(words, height)}
</svg>`;
};

/**
 * Draws the picture for `/pictures/NAME.svg`, with `words` on top. The name consists of an optional shape, a background
 * and up to three foods, as in "banner/tomato/burger+fries". Returns `undefined` if it contains anything unknown.
 */
export const pictureNamed = (name: string, words = ''): string | undefined => {
  const [foodNames = '', background = '', shapeName = 'square'] = name.split('/').reverse();
  const names = foodNames.split('+');
  const shape = shapes[shapeName];
  if (!shape?.spots[names.length - 1] || !Object.hasOwn(backgrounds, background) || !names.every(isFood))
    return undefined;
  return drawPicture(shape, background as BackgroundName, names, words);
};
