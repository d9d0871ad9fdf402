import { icons as noto } from '@iconify-json/noto';

const { icons } = noto;

/** Cloths under the plates: a light and a deeper tone. */
const cloths = [
  ['#FCEBDD', '#F5CDB2'],
  ['#FDF3D6', '#F5DDA0'],
  ['#E9F2E0', '#C8DEB6'],
  ['#FBE4E1', '#F1BDB6'],
  ['#E3EEF0', '#B9D5DA'],
  ['#F1E7EE', '#DABFD2'],
] as const;

/** Table tops for wide pictures, dark enough for white words. */
const tables = [
  ['#C65A3C', '#8C2B1E'],
  ['#C98A34', '#8A5413'],
  ['#5B8452', '#2F5332'],
  ['#A94C5D', '#6E2637'],
  ['#427A86', '#214B57'],
  ['#7C5B8C', '#4A3159'],
] as const;

const toneOf = (name: string, tones: readonly (readonly [string, string])[]) => {
  const sum = [...name].reduce((total, letter) => (total * 31 + letter.charCodeAt(0)) % 9973, 0);
  return tones[sum % tones.length] ?? ['#FFFFFF', '#EEEEEE'];
};

const icon = (name: string | undefined, x: number, y: number, size: number, turn = 0) => {
  const body = name && icons[name]?.body;
  if (!body) return '';
  const centre = `${x + size / 2} ${y + size / 2}`;
  return `<g transform="rotate(${turn} ${centre})"><svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 128 128">${body}</svg></g>`;
};

const picture = (width: number, height: number, [light, deep]: readonly [string, string], content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<defs><linearGradient id="cloth" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient></defs>
<rect width="${width}" height="${height}" fill="url(#cloth)"/>${content}</svg>`;

const plate = (x: number, y: number, radius: number) =>
  `<ellipse cx="${x}" cy="${y + radius * 0.09}" rx="${radius * 1.01}" ry="${radius}" fill="#000" opacity="0.12"/>` +
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="#FFFDF9"/>` +
  `<circle cx="${x}" cy="${y}" r="${radius * 0.76}" fill="#F6F0E6"/>`;

/** A dish on its plate, with what gives it its taste beside it. */
const dishPicture = (name: string) => {
  const [dish, taste] = name.split('+');
  const content = plate(200, 200, 168) + icon(dish, 84, 80, 232) + icon(taste, 276, 276, 92, 12);
  return picture(400, 400, toneOf(name, cloths), content);
};

/** For category tiles and banners: the food stays whole when the sides or the top are cut. */
const widePicture = (name: string) => {
  const [dish, taste] = name.split('+');
  const content = plate(320, 222, 172) + icon(taste, 424, 60, 120, 14) + icon(dish, 204, 100, 232);
  return picture(640, 480, toneOf(name, tables), content);
};

/** The picture behind `/pictures/NAME.svg`. Nothing when an icon does not exist. */
export const pictureNamed = (name: string): string | undefined => {
  const isWide = name.startsWith('wide/');
  const food = name.replace('wide/', '');
  if (!food.split('+').every((part) => Object.hasOwn(icons, part))) return undefined;
  return isWide ? widePicture(food) : dishPicture(food);
};
