import { appFont } from '@/ui/tokens/fonts';

type FontKey = keyof typeof appFont;

/** The fonts for words and for numbers. */
const fontsByType = {
  light: ['engLight', 'engLight'],
  regular: ['engRegular', 'engRegular'],
  medium: ['engMedium', 'engMedium'],
  engsemibold: ['engSemiBold', 'engSemiBold'],
  bold: ['engBold', 'engBold'],
  black: ['engBlack', 'engBlack'],
  bolditalic: ['engBoldItalic', 'engBoldItalic'],
  regularitalic: ['engRegularItalic', 'engRegularItalic'],
  'kov-coin': ['coinFont', 'coinFont'],
  shrikhandregular: ['gujShrikhandRegular', 'engRegular'],
  baloobhairegular: ['gujBalooBhaiRegular', 'engRegular'],
} satisfies Record<string, [FontKey, FontKey]>;

export type WeightName = keyof typeof fontsByType;

export interface FontChoice {
  type?: string;
  isNumericValue?: boolean;
  /** Has no effect, because all languages use the same fonts. */
  language?: string;
}

/** Unknown types, such as the names of font families, use the regular font. */
export const getFontFamily = ({ type = '', isNumericValue = false }: FontChoice) => {
  const [wordFont, numberFont] = Object.hasOwn(fontsByType, type)
    ? fontsByType[type as WeightName]
    : fontsByType.regular;
  return appFont[isNumericValue ? numberFont : wordFont];
};
