// Writes the app's drawings (src/ui/icons/drawings.ts) from the Phosphor set.
//   node tools/run.mjs icons
// A further icon: name it below, run this, and give it a component with `icon` where it is used.
import { writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { format, resolveConfig } from 'prettier';
import { SVGPathData } from 'svg-pathdata';

/** Strokes look alike at every size: "-bold" for icons up to 18 points, the plain weight above. */
const phosphor = createRequire(import.meta.url)('@iconify-json/ph/icons.json').icons as Record<
  string,
  { body: string }
>;

/**
 * Each is cut out at its edges: `withMargin` puts it back into the square of its set. What the set lacks is added as a
 * path in that square of 256. Of several weights one has the plain name, the others are "solid" or "fine".
 */
const icons: Record<string, string[]> = {
  arrowLeft: ['caret-left-bold', 'M84 116H240a12 12 0 0 1 0 24H84Z'],
  arrowRight: ['arrow-right-bold'],
  arrowUp: ['arrow-up-bold'],
  bank: ['bank-bold'],
  banknote: ['money-bold'],
  bed: ['bed-bold'],
  bowl: ['bowl-food-fill'],
  briefcase: ['briefcase-bold'],
  camera: ['camera'],
  check: ['check-bold'],
  checkInCircle: ['check-circle'],
  checkInDisc: ['check-circle-fill'],
  chevronDown: ['caret-down-bold'],
  chevronRight: ['caret-right-bold'],
  clock: ['clock-bold'],
  clockTurnedBack: ['clock-counter-clockwise'],
  coinsInHand: ['hand-coins-fill'],
  cookingPot: ['cooking-pot'],
  creditCard: ['credit-card-bold'],
  cross: ['x-bold'],
  crossInDisc: ['x-circle-fill'],
  crown: ['crown-simple', 'M40 218H216a8 8 0 0 1 0 16H40a8 8 0 0 1 0-16Z'],
  cutlery: ['fork-knife-bold'],
  facebook: ['facebook-logo-fill'],
  fineCreditCard: ['credit-card'],
  fineHouse: ['house'],
  finePin: ['map-pin'],
  fineStore: ['storefront'],
  foldedMap: ['map-trifold-bold'],
  handset: ['phone-bold'],
  heart: ['heart'],
  house: ['house-bold'],
  infoInCircle: ['info-bold'],
  instagram: ['instagram-logo-bold'],
  linkedin: ['linkedin-logo-fill'],
  megaphone: ['megaphone'],
  minus: ['minus-bold'],
  mobile: ['device-mobile'],
  moon: ['moon-fill'],
  moped: ['moped'],
  noteWithPencil: ['note-pencil'],
  percent: ['percent'],
  percentInSeal: ['seal-percent'],
  person: ['user-bold'],
  personInCircle: ['user-circle'],
  pin: ['map-pin-bold'],
  pinAboveBar: ['map-pin-bold', 'M60 254H196a12 12 0 0 1 0 24H60a12 12 0 0 1 0-24Z'],
  plus: ['plus-bold'],
  pokerChip: ['poker-chip', 'M128 96l32 32-32 32-32-32Z'],
  questionInCircle: ['question'],
  receipt: ['receipt'],
  search: ['magnifying-glass-bold'],
  share: ['share-network-bold'],
  shield: ['shield-check-fill'],
  signIn: ['sign-in-bold'],
  signOut: ['sign-out'],
  sliders: ['sliders-horizontal-bold'],
  snapchat: ['snapchat-logo-fill'],
  solidBag: ['handbag-fill'],
  solidCarrierBag: ['bag-fill'],
  solidCheckInSeal: ['seal-check-fill'],
  solidCookingPot: ['cooking-pot-fill'],
  solidCutlery: ['fork-knife-fill'],
  solidHandset: ['phone-fill'],
  solidHouse: ['house-fill'],
  solidMoped: ['moped-fill'],
  solidPercentInSeal: ['seal-percent-fill'],
  solidPin: ['map-pin-fill'],
  solidReceipt: ['receipt-fill'],
  solidStar: ['star-fill'],
  star: ['star'],
  store: ['storefront-bold'],
  takeAwayBox: ['archive', 'M84 50a44 36 0 0 1 88 0h-16a28 22 0 0 0-56 0Z'],
  target: ['gps-fix-fill'],
  translation: ['translate'],
  trendUp: ['trend-up-bold'],
  triangleRight: ['caret-right-fill'],
  twitter: ['twitter-logo-fill'],
  twoWays: [
    'M237.7 53.7l-40 40a8 8 0 0 1-11.4-11.4L212.7 56H92a8 8 0 0 1 0-16h120.7l-26.4-26.3a8 8 0 0 1 11.4-11.4l40 40a8 8 0 0 1 0 11.4Z',
    'M46 48a11 11 0 1 0 22 0a11 11 0 1 0-22 0ZM6 48a11 11 0 1 0 22 0a11 11 0 1 0-22 0Z',
    'M2.3 159.3l40-40a8 8 0 0 1 11.4 11.4L27.3 157H148a8 8 0 0 1 0 16H27.3l26.4 26.3a8 8 0 0 1-11.4 11.4l-40-40a8 8 0 0 1 0-11.4Z',
    'M172 165a11 11 0 1 0 22 0a11 11 0 1 0-22 0ZM212 165a11 11 0 1 0 22 0a11 11 0 1 0-22 0Z',
  ],
  wallet: ['wallet-bold'],
  warningInCircle: ['warning-circle'],
  warningInDisc: ['warning-circle-fill'],
  youtube: ['youtube-logo-fill'],
};

const pathOf = (part: string) => {
  if (part.startsWith('M')) return part;
  const found = phosphor[part]?.body.match(/ d="([^"]+)"/)?.[1];
  if (!found) throw new Error(`Phosphor has no icon "${part}".`);
  return found;
};

const edgesOf = (path: string) => {
  const { minX, minY, maxX, maxY } = new SVGPathData(path).getBounds();
  return [minX, minY, maxX - minX, maxY - minY].map((edge) => Math.round(edge));
};

const drawings = Object.entries(icons).map(([name, parts]) => {
  const path = parts.map(pathOf).join('');
  return `export const ${name}: Drawing = ['${path}', ${edgesOf(path).join(', ')}];\n`;
});
const target = join(import.meta.dirname, '../src/ui/icons/drawings.ts');
const heading = `// Written by tools/icons.ts: change the list there, not this file.
import type { Drawing } from './icon';\n\n`;
const looks = await resolveConfig(target);
writeFileSync(target, await format(heading + drawings.sort().join(''), { ...looks, filepath: target }));
