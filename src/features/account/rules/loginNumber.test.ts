import { initialLoginNumber } from './loginNumber';

const nothing = { customer: null, given: { number: '', callingCode: '+91' } };
const meera = { id: 1, mobile_number: '9876543210', country_code: '+91' };

test.each([
  ['an unknown guest', '🇮🇳 +91 ', nothing],
  ['an unknown guest at an outlet in the Emirates', '🇦🇪 +971 ', { ...nothing, outletCountry: 'AE' }],
  [
    'a logged-in guest at an outlet in another country',
    '🇮🇳 +91 9876543210',
    { ...nothing, customer: meera, outletCountry: 'AE' },
  ],
  [
    'a number passed to the login',
    '🇦🇪 +971 5550001111',
    { ...nothing, given: { number: '+9715550001111', callingCode: '+971' } },
  ],
  [
    'a number passed without its calling code',
    '🇮🇳 +91 ',
    { ...nothing, given: { number: '9876543210', callingCode: '+91' } },
  ],
  [
    'a passed number whose calling code belongs to several countries',
    '🇨🇦 +1 2425551234',
    { ...nothing, given: { number: '+12425551234', callingCode: '+1' } },
  ],
])('for %s, the login starts with the number "%s"', (_, shown, known) => {
  const { flag, callingCode, mobileNumber } = initialLoginNumber(known);
  expect(`${flag} ${callingCode} ${mobileNumber}`).toBe(shown);
});
