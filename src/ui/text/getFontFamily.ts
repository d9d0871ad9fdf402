import { appFont } from '@/ui/tokens/fonts';

type FontKey = keyof typeof appFont;

/** The face of each weight name: of words, and of numbers. */
const faces = {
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

export type WeightName = keyof typeof faces;

export interface FontChoice {
  type?: string;
  isNumericValue?: boolean;
  /** Makes no difference: all languages share the same faces. */
  language?: string;
}

/** Anything that is no weight name, a family's own name too, is drawn in the regular face. */
export const getFontFamily = ({ type = '', isNumericValue = false }: FontChoice) => {
  const [ofWords, ofNumbers] = Object.hasOwn(faces, type) ? faces[type as WeightName] : faces.regular;
  return appFont[isNumericValue ? ofNumbers : ofWords];
};
