import { configureStore } from '@reduxjs/toolkit';
import { render } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import type { System } from '@/platform/system.types';
import { initialState } from '@/store/slices/applicationState';
import { AppText } from './AppText';

jest.mock('@/platform/system', () => ({ system: 'android' }));

const draw = (text: ReactElement, { language = 'en', system = 'android' as System } = {}) => {
  jest.requireMock('@/platform/system').system = system;
  const store = configureStore({ reducer: () => ({ applicationState: { ...initialState, language } }) });
  return render(<Provider store={store}>{text}</Provider>).container.firstElementChild as HTMLElement;
};

it.each([
  ['~50 off', '[~]50 off'],
  ['Pay ~', 'Pay [~]'],
  ['~', '[~]'],
  ['a~b~c', 'a[~]b[~]c'],
  ['PLAIN', 'Plain'],
])('"%s" is shown as "%s", where brackets mark the coin font', (words, drawn) => {
  const text = draw(<AppText titleCase>{words}</AppText>);
  for (const part of text.querySelectorAll('span')) {
    expect(getComputedStyle(part).fontFamily).toBe('kov-coin');
    part.textContent = `[${part.textContent}]`;
  }
  expect(text.textContent).toBe(drawn);
});

it.each<[string, System, string, ReactElement, string]>([
  ['ignores the style on Android', 'android', 'en', <AppText key="a" style={{ lineHeight: 14 }} />, ''],
  ['fits taller letters on Android', 'android', 'gu', <AppText key="b" size={12} style={{ lineHeight: 14 }} />, '19px'],
  ['depends on `size`, not on `fontSize`', 'android', 'gu', <AppText key="c" style={{ fontSize: 30 }} />, '21px'],
  ['can be set with `lineHeight` on Android', 'android', 'en', <AppText key="d" lineHeight={21} />, '21px'],
  ['comes from the style on iPhones', 'ios', 'gu', <AppText key="e" style={{ lineHeight: 14 }} />, '14px'],
])('the line height %s', (_, system, language, text, lineHeight) => {
  expect(draw(text, { language, system }).style.lineHeight).toBe(lineHeight);
});

it.each([
  ['keeps', 'en', 'Ahmedabad', '1px'],
  ['keeps', 'hi', 'Ganga Savings Bank', '1px'],
  ['keeps', 'fr', 'Crème brûlée', '1px'],
  ['loses', 'hi', 'कस्टमाइज़ करें', '0px'],
  ['loses', 'en', 'ગુજરાતી', '0px'],
])('a text %s its letter spacing if the language is "%s" and it says "%s"', (_, language, words, letterSpacing) => {
  const text = draw(<AppText style={{ letterSpacing: 1 }}>{words}</AppText>, { language });
  expect(getComputedStyle(text).letterSpacing).toBe(letterSpacing);
});
