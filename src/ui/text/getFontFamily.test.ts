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
])('%s is drawn in %s, as a number in %s', (type, ofWords, ofNumbers) => {
  for (const language of ['en', 'gu']) {
    expect(getFontFamily({ type, language })).toBe(ofWords);
    expect(getFontFamily({ type, language, isNumericValue: true })).toBe(ofNumbers);
  }
});
