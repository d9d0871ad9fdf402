import { initialLoginNumber } from './loginNumber';

const nothing = { customer: null, given: { number: '', callingCode: '+91' } };
const meera = { id: 1, mobile_number: '9876543210', country_code: '+91' };

test.each([
  ['an unknown guest', nothing, '🇮🇳 +91 '],
  ['an unknown guest at an outlet in the Emirates', { ...nothing, outletCountry: 'AE' }, '🇦🇪 +971 '],
  [
    'a logged-in guest at an outlet in another country',
    { ...nothing, customer: meera, outletCountry: 'AE' },
    '🇮🇳 +91 9876543210',
  ],
  ['a given number', { ...nothing, given: { number: '+9715550001111', callingCode: '+971' } }, '🇦🇪 +971 5550001111'],
  [
    'a given number without its calling code',
    { ...nothing, given: { number: '9876543210', callingCode: '+91' } },
    '🇮🇳 +91 ',
  ],
  [
    'a given number whose calling code belongs to several countries',
    { ...nothing, given: { number: '+12425551234', callingCode: '+1' } },
    '🇨🇦 +1 2425551234',
  ],
])('the initial login number for %s', (_, known, shown) => {
  const { flag, callingCode, mobileNumber } = initialLoginNumber(known);
  expect(`${flag} ${callingCode} ${mobileNumber}`).toBe(shown);
});
