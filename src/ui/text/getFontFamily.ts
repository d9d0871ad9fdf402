import { appFont } from '@/ui/tokens/fonts';

const fontsByType = {
  light: 'engLight',
  regular: 'engRegular',
  medium: 'engMedium',
  engsemibold: 'engSemiBold',
  bold: 'engBold',
  black: 'engBlack',
  bolditalic: 'engBoldItalic',
  regularitalic: 'engRegularItalic',
  'kov-coin': 'coinFont',
  shrikhandregular: 'gujShrikhandRegular',
  baloobhairegular: 'gujBalooBhaiRegular',
} satisfies Record<string, keyof typeof appFont>;

export type WeightName = keyof typeof fontsByType;

export interface FontChoice {
  type?: string;
  isNumericValue?: boolean;
  /** Has no effect, because all languages use the same fonts. */
  language?: string;
}

/** Unknown types, such as the names of font families, use the regular font. */
export const getFontFamily = ({ type = '', isNumericValue = false }: FontChoice) => {
  const font = Object.hasOwn(fontsByType, type) ? fontsByType[type as WeightName] : 'engRegular';
  const isOnlyForWords = font === 'gujShrikhandRegular' || font === 'gujBalooBhaiRegular';
  return appFont[isNumericValue && isOnlyForWords ? 'engRegular' : font];
};
