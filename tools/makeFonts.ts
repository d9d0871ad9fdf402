// Creates the fonts that no package offers in a format for phones. Run this after changing `coinFont`:
//   node tools/run.mjs makeFonts
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { inflateSync } from 'node:zlib';
import svg2ttf from 'svg2ttf';

const root = join(import.meta.dirname, '..');
const target = join(root, 'src/assets/fonts');
const source = dirname(fileURLToPath(import.meta.resolve('@fontsource/metropolis/index.css')));

const metropolisFaces = {
  'Metropolis-Light': '300-normal',
  'Metropolis-Regular': '400-normal',
  'Metropolis-Medium': '500-normal',
  'Metropolis-SemiBold': '600-normal',
  'Metropolis-Bold': '700-normal',
  'Metropolis-Black': '900-normal',
  'Metropolis-BoldItalic': '700-italic',
  'Metropolis-RegularItalic': '400-italic',
};

/**
 * How far each line extends above and below its baseline, in thousandths of the font size. The font's own values leave
 * no space between lines, and don't centre capital letters.
 */
const ascent = 940;
const descent = 240;

const setLineHeight = (tag: string, table: Buffer) => {
  if (tag === 'hhea') {
    table.writeInt16BE(ascent, 4);
    table.writeInt16BE(-descent, 6);
  }
  // This table contains the same values twice.
  if (tag === 'OS/2') {
    table.writeInt16BE(ascent, 68);
    table.writeInt16BE(-descent, 70);
    table.writeUInt16BE(ascent, 74);
    table.writeUInt16BE(descent, 76);
  }
};

interface FontTable {
  /** Four letters, such as "hhea". */
  tag: string;
  data: Buffer;
}

/** Reads a web font (WOFF): a header of 44 bytes, an entry of 20 bytes for each table, and the packed tables. */
const readWebFont = (webFont: Buffer): FontTable[] =>
  Array.from({ length: webFont.readUInt16BE(12) }, (_, index) => {
    const entry = webFont.subarray(44 + index * 20);
    const tag = entry.toString('latin1', 0, 4);
    const [offset, packedLength, length] = [entry.readUInt32BE(4), entry.readUInt32BE(8), entry.readUInt32BE(12)];
    const packed = webFont.subarray(offset, offset + packedLength);
    return { tag, data: packedLength < length ? inflateSync(packed) : Buffer.from(packed) };
  });

/** Adds zeros, because each table has to begin at a multiple of four bytes. */
const padded = (table: Buffer) => Buffer.concat([table], Math.ceil(table.length / 4) * 4);

const checksumOf = (table: Buffer) => {
  const whole = padded(table);
  let sum = 0;
  for (let offset = 0; offset < whole.length; offset += 4) sum = (sum + whole.readUInt32BE(offset)) >>> 0;
  return sum;
};

/** Writes an OpenType font: a header of 12 bytes, an entry of 16 bytes for each table, and the tables. */
const writeFont = (format: Buffer, tables: FontTable[]) => {
  // The header also has to say how a binary search through the entries would start.
  const searchSteps = Math.floor(Math.log2(tables.length));
  const searchRange = 2 ** searchSteps * 16;
  const header = Buffer.alloc(12);
  format.copy(header);
  header.writeUInt16BE(tables.length, 4);
  header.writeUInt16BE(searchRange, 6);
  header.writeUInt16BE(searchSteps, 8);
  header.writeUInt16BE(tables.length * 16 - searchRange, 10);

  let offset = 12 + tables.length * 16;
  const entries = tables.map(({ tag, data }) => {
    const entry = Buffer.alloc(16);
    entry.write(tag, 'latin1');
    entry.writeUInt32BE(checksumOf(data), 4);
    entry.writeUInt32BE(offset, 8);
    entry.writeUInt32BE(data.length, 12);
    offset += padded(data).length;
    return entry;
  });
  return Buffer.concat([header, ...entries, ...tables.map(({ data }) => padded(data))]);
};

/** Converts a web font, which phones can't load, into an OpenType font, and sets its line height. */
const convertWebFont = (webFont: Buffer) => {
  const tables = readWebFont(webFont);
  for (const { tag, data } of tables) setLineHeight(tag, data);
  return writeFont(webFont.subarray(4, 8), tables);
};

/** Draws "~" as a coin with a star-shaped hole. The y axis points up, and capital letters are 700 units high. */
const coinFont = () => {
  const centre = { x: 430, y: 350 };
  /** The corner after `turn` tenths of a full turn, clockwise from the top. */
  const corner = (radius: number, turn: number) => {
    const angle = Math.PI * (0.5 - turn / 5);
    return `${Math.round(centre.x + radius * Math.cos(angle))} ${Math.round(centre.y + radius * Math.sin(angle))}`;
  };
  const disc = `M${centre.x - 390} ${centre.y}a390 390 0 1 1 780 0a390 390 0 1 1 -780 0z`;
  // The star is drawn in the opposite direction to the disc, which makes it a hole.
  const star = `M${Array.from({ length: 10 }, (_, turn) => corner(turn % 2 ? 110 : 260, turn)).join('L')}z`;
  const svgFont = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="kov-coin" horiz-adv-x="860">
    <font-face font-family="kov-coin" units-per-em="1000" ascent="800" descent="-200"/>
    <missing-glyph horiz-adv-x="0"/>
    <glyph unicode="~" glyph-name="coin" horiz-adv-x="860" d="${disc}${star}"/>
  </font></defs></svg>`;
  return svg2ttf(svgFont, { ts: 0 }).buffer;
};

mkdirSync(target, { recursive: true });
for (const [name, face] of Object.entries(metropolisFaces)) {
  const webFont = readFileSync(join(source, 'files', `metropolis-latin-${face}.woff`));
  writeFileSync(join(target, `${name}.otf`), convertWebFont(webFont));
}
writeFileSync(join(target, 'kov-coin.ttf'), coinFont());
console.log(`Created the fonts in ${target}`);
