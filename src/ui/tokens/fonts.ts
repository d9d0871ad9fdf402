import { system } from '@/platform/system';

/**
 * The `eng…` fonts are used for all languages, and the system's fonts provide the letters that they lack. The others are
 * only used for text whose `type` or `style` asks for them.
 */
export const appFont = {
  engLight: 'Metropolis-Light',
  engRegular: 'Metropolis-Regular',
  engMedium: 'Metropolis-Medium',
  engSemiBold: 'Metropolis-SemiBold',
  engBold: 'Metropolis-Bold',
  engBlack: 'Metropolis-Black',
  engBoldItalic: 'Metropolis-BoldItalic',
  engRegularItalic: 'Metropolis-RegularItalic',
  gujLight: 'MuktaVaani-Light',
  gujRegular: 'MuktaVaani-Regular',
  gujMedium: 'MuktaVaani-Medium',
  gujBold: 'MuktaVaani-Bold',
  // Mukta Vaani has no black weight and no italics.
  gujBlack: 'Metropolis-Black',
  gujRegularItalic: 'MuktaVaani-Regular',
  gujShrikhandRegular: 'Shrikhand-Regular',
  gujBalooBhaiRegular: 'BalooBhai-Regular',
  coinFont: 'kov-coin',
  Wallpoet: system === 'ios' ? 'Wallpoet' : 'Wallpoet-Regular',
  Helvetica_Regular: 'Helvetica',
  Helvetica_Bold: 'Helvetica-Bold',
} as const;

export const numberFontFamily = {
  gilroyRegular: { fontFamily: 'Gilroy-Regular' },
  gilroyMedium: { fontFamily: 'Gilroy-Medium' },
  gilroyLight: { fontFamily: 'Gilroy-Light' },
  gilroyBold: { fontFamily: 'Gilroy-Bold' },
} as const;

export type FontFamily =
  (typeof appFont)[keyof typeof appFont] | (typeof numberFontFamily)[keyof typeof numberFontFamily]['fontFamily'];
