import { isEmailAcceptable, missingField, type ProfileInputs, profileUpdate } from './profile';

const customer = {
  id: 1,
  name: 'Meera Shah',
  email: 'meera@example.com',
  mobile_number: '9876543210',
  country_code: '+91',
  date_of_birth: '1994-08-17',
};
const inputs: ProfileInputs = {
  fullName: 'Meera Shah',
  email: 'meera@example.com',
  mobileNo: '9876543210',
  countryCode: '+91',
  dob: '1994-08-17',
};
const { dob: _, ...withoutBirth } = inputs;
const { email } = customer;

test.each([
  ['nothing', inputs, customer, {}, undefined],
  [
    'the name',
    { ...inputs, fullName: 'Meera' },
    customer,
    {},
    { email, customer_name: 'Meera', date_of_birth: '1994-08-17' },
  ],
  [
    'the name, in a form without birth',
    { ...withoutBirth, fullName: 'Meera' },
    customer,
    {},
    { email, customer_name: 'Meera' },
  ],
  [
    'the country of the number',
    { ...withoutBirth, countryCode: '+1' },
    customer,
    {},
    { email, mobile_number: '9876543210', country_code: '+1' },
  ],
  [
    'a number without the 0 that is dialled first',
    { ...withoutBirth, mobileNo: '0612345678', countryCode: '+33' },
    customer,
    {},
    { email, mobile_number: '612345678', country_code: '+33' },
  ],
  [
    'the e-mail, without the blank of the keyboard',
    { ...withoutBirth, email: 'asha@example.com ' },
    customer,
    {},
    { email: 'asha@example.com' },
  ],
  ['nothing of such a blank alone', { ...withoutBirth, email: `${email} ` }, customer, {}, undefined],
  ['the e-mail, which was emptied', { ...withoutBirth, email: '' }, customer, {}, { email }],
  ['an e-mail that was never there', { ...withoutBirth, email: '' }, { ...customer, email: null }, {}, { email: null }],
  [
    'nothing of an e-mail that was never there',
    { ...withoutBirth, email: null },
    { ...customer, email: null },
    {},
    undefined,
  ],
  ['a birth that was never there', { ...inputs, dob: '' }, { ...customer, date_of_birth: null }, {}, { email }],
])('the server is told of %s', (_name, typed, stored, required, request) => {
  expect(profileUpdate(typed, stored, required)).toEqual(request);
});

const all = { isCustomerEmailRequired: 1, isCustomerDOBRequired: 1 };
test.each([
  [{ fullName: '', email: '' }, {}, 'fullName'],
  [{ email: '', dob: '' }, {}, undefined],
  [{ email: ' ', dob: '' }, all, 'email'],
  [{ dob: '' }, all, 'dob'],
  [{ mobileNo: '' }, {}, 'mobileNo'],
])('of %j, where %j, the guest is asked for %s', (changes, required, field) => {
  expect(missingField({ ...inputs, ...changes }, required)).toBe(field);
});

test.each([
  ['', 0, true],
  [null, 0, true],
  [' ', 0, true],
  ['', 1, false],
  ['meera@example', 0, false],
  ['meera@example.com', 1, true],
])('the e-mail address %j, required: %s, is fine: %s', (text, isRequired, isFine) => {
  expect(isEmailAcceptable(text, isRequired)).toBe(isFine);
});
