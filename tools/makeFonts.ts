// Creates the fonts that no package offers in a format for phones. Run this after changing the coin:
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

const roundUpToFour = (length: number) => Math.ceil(length / 4) * 4;

/**
 * How far each line extends above and below its baseline, in thousandths of the font size. The font's own values leave
 * no space between lines, and don't centre capital letters.
 */
const ascent = 940;
const descent = 240;

const setLineHeight = (tag: string, table: Buffer) => {
  const offset = { hhea: 4, 'OS/2': 68 }[tag];
  if (offset === undefined) return;
  table.writeInt16BE(ascent, offset);
  table.writeInt16BE(-descent, offset + 2);
  if (tag !== 'OS/2') return;
  table.writeUInt16BE(ascent, offset + 6);
  table.writeUInt16BE(descent, offset + 8);
};

const checksumOf = (table: Buffer) => {
  const whole = Buffer.concat([table], roundUpToFour(table.length));
  let sum = 0;
  for (let offset = 0; offset < whole.length; offset += 4) sum = (sum + whole.readUInt32BE(offset)) >>> 0;
  return sum;
};

/** Converts a web font (WOFF), which phones can't load, into an OpenType font, and sets its line height. */
const unpackWebFont = (webFont: Buffer) => {
  const tableCount = webFont.readUInt16BE(12);
  const tables = Array.from({ length: tableCount }, (_, index) => {
    const entry = webFont.subarray(44 + index * 20, 64 + index * 20);
    const packed = webFont.subarray(entry.readUInt32BE(4), entry.readUInt32BE(4) + entry.readUInt32BE(8));
    const data = packed.length < entry.readUInt32BE(12) ? inflateSync(packed) : Buffer.from(packed);
    const tag = entry.subarray(0, 4);
    setLineHeight(String(tag), data);
    return { tag, data };
  });

  const searchable = Math.floor(Math.log2(tableCount));
  const header = Buffer.alloc(12);
  webFont.copy(header, 0, 4, 8);
  header.writeUInt16BE(tableCount, 4);
  header.writeUInt16BE(2 ** searchable * 16, 6);
  header.writeUInt16BE(searchable, 8);
  header.writeUInt16BE(tableCount * 16 - 2 ** searchable * 16, 10);

  let offset = 12 + tableCount * 16;
  const directory = tables.map(({ tag, data }) => {
    const entry = Buffer.alloc(12);
    entry.writeUInt32BE(checksumOf(data), 0);
    entry.writeUInt32BE(offset, 4);
    entry.writeUInt32BE(data.length, 8);
    offset += roundUpToFour(data.length);
    return Buffer.concat([tag, entry]);
  });
  const contents = tables.map(({ data }) => Buffer.concat([data], roundUpToFour(data.length)));
  return Buffer.concat([header, ...directory, ...contents]);
};

/** Draws "~" as a coin with a star-shaped hole. The y axis points up, and capital letters are 700 units high. */
const coinFont = () => {
  const centre = { x: 430, y: 350 };
  const point = (radius: number, turn: number) => {
    const angle = Math.PI * (0.5 - turn / 5);
    return `${Math.round(centre.x + radius * Math.cos(angle))} ${Math.round(centre.y + radius * Math.sin(angle))}`;
  };
  const disc = `M${centre.x - 390} ${centre.y}a390 390 0 1 1 780 0a390 390 0 1 1 -780 0z`;
  // The star is drawn in the opposite direction to the disc, which makes it a hole.
  const star = `M${Array.from({ length: 10 }, (_, turn) => point(turn % 2 ? 110 : 260, turn)).join('L')}z`;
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
  writeFileSync(join(target, `${name}.otf`), unpackWebFont(webFont));
}
writeFileSync(join(target, 'kov-coin.ttf'), coinFont());
console.log(`Created the fonts in ${target}`);
