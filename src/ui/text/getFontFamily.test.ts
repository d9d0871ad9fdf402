import { getFontFamily } from './getFontFamily';

it.each([
  ['medium', 'Metropolis-Medium', 'Metropolis-Medium'],
  ['engsemibold', 'Metropolis-SemiBold', 'Metropolis-SemiBold'],
  ['kov-coin', 'kov-coin', 'kov-coin'],
  ['shrikhandregular', 'Shrikhand-Regular', 'Metropolis-Regular'],
  ['baloobhairegular', 'BalooBhai-Regular', 'Metropolis-Regular'],
  ['Metropolis-Bold', 'Metropolis-Regular', 'Metropolis-Regular'],
  ['toString', 'Metropolis-Regular', 'Metropolis-Regular'],
  [undefined, 'Metropolis-Regular', 'Metropolis-Regular'],
])('the font type %s uses %s for words and %s for numbers', (type, wordFont, numberFont) => {
  for (const language of ['en', 'gu']) {
    expect(getFontFamily({ type, language })).toBe(wordFont);
    expect(getFontFamily({ type, language, isNumericValue: true })).toBe(numberFont);
  }
});
