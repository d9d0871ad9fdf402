import flags from 'country-flag-emoji-polyfill/dist/TwemojiCountryFlags.woff2';
import devanagari from '@fontsource-variable/noto-sans-devanagari/files/noto-sans-devanagari-devanagari-wght-normal.woff2';
import gujarati from '@fontsource-variable/noto-sans-gujarati/files/noto-sans-gujarati-gujarati-wght-normal.woff2';

const faces = [
  {
    name: 'Noto Sans Devanagari',
    file: devanagari,
    letters: 'U+900-97F, U+1CD0-1CF9, U+200C-200D, U+25CC, U+A8E0-A8FF',
  },
  { name: 'Noto Sans Gujarati', file: gujarati, letters: 'U+A80-AFF, U+200C-200D, U+25CC' },
  { name: 'Country Flags', file: flags, letters: 'U+1F1E6-1F1FF' },
];

/** CSS font families for characters that the app's own fonts lack. */
export const fallbackFonts = [...faces.map(({ name }) => name), 'system-ui', 'sans-serif'].join(', ');

/**
 * Phones have fonts for all scripts and flags. Browsers may not, so they load these files when the text on the page
 * needs them.
 */
export const registerFallbackFonts = () => {
  for (const { name, file, letters } of faces)
    document.fonts.add(new FontFace(name, `url(${file})`, { weight: '100 900', unicodeRange: letters }));
};
