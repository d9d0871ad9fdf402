import { firstLoginNumber } from './loginNumber';

const nothing = { customer: null, given: { number: '', callingCode: '+91' } };
const meera = { id: 1, mobile_number: '9876543210', country_code: '+91' };

test.each([
  ['nothing known', nothing, '🇮🇳 +91 '],
  ['an outlet in the Emirates', { ...nothing, outletCountry: 'AE' }, '🇦🇪 +971 '],
  [
    'a guest who is logged in, wherever the outlet is',
    { ...nothing, customer: meera, outletCountry: 'AE' },
    '🇮🇳 +91 9876543210',
  ],
  ['a given number', { ...nothing, given: { number: '+9715550001111', callingCode: '+971' } }, '🇦🇪 +971 5550001111'],
  ['a number without its calling code', { ...nothing, given: { number: '9876543210', callingCode: '+91' } }, '🇮🇳 +91 '],
  [
    'a calling code of several countries',
    { ...nothing, given: { number: '+12425551234', callingCode: '+1' } },
    '🇨🇦 +1 2425551234',
  ],
])('with %s the login starts with it', (_, known, shown) => {
  const { flag, callingCode, mobileNumber } = firstLoginNumber(known);
  expect(`${flag} ${callingCode} ${mobileNumber}`).toBe(shown);
});
