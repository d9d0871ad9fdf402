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
  ['an unchanged profile', inputs, customer, {}, undefined],
  [
    'a new name',
    { ...inputs, fullName: 'Meera' },
    customer,
    {},
    { email, customer_name: 'Meera', date_of_birth: '1994-08-17' },
  ],
  [
    'a new name in a form without a date of birth',
    { ...withoutBirth, fullName: 'Meera' },
    customer,
    {},
    { email, customer_name: 'Meera' },
  ],
  [
    'a new country of the phone number',
    { ...withoutBirth, countryCode: '+1' },
    customer,
    {},
    { email, mobile_number: '9876543210', country_code: '+1' },
  ],
  [
    'a new number with a leading 0',
    { ...withoutBirth, mobileNo: '0612345678', countryCode: '+33' },
    customer,
    {},
    { email, mobile_number: '612345678', country_code: '+33' },
  ],
  [
    'a new email address followed by a space',
    { ...withoutBirth, email: 'asha@example.com ' },
    customer,
    {},
    { email: 'asha@example.com' },
  ],
  ['the old email address followed by a space', { ...withoutBirth, email: `${email} ` }, customer, {}, undefined],
  ['a removed email address', { ...withoutBirth, email: '' }, customer, {}, { email }],
  [
    'an empty email field of a guest without an address',
    { ...withoutBirth, email: '' },
    { ...customer, email: null },
    {},
    { email: null },
  ],
  [
    'a missing email field of a guest without an address',
    { ...withoutBirth, email: null },
    { ...customer, email: null },
    {},
    undefined,
  ],
  [
    'an empty date of birth of a guest without one',
    { ...inputs, dob: '' },
    { ...customer, date_of_birth: null },
    {},
    { email },
  ],
])('the update that is sent for %s', (_name, typed, stored, required, request) => {
  expect(profileUpdate(typed, stored, required)).toEqual(request);
});

const all = { isCustomerEmailRequired: 1, isCustomerDOBRequired: 1 };
test.each([
  [{ fullName: '', email: '' }, {}, 'fullName'],
  [{ email: '', dob: '' }, {}, undefined],
  [{ email: ' ', dob: '' }, all, 'email'],
  [{ dob: '' }, all, 'dob'],
  [{ mobileNo: '' }, {}, 'mobileNo'],
])('with the inputs %j and the settings %j, the missing field is %s', (changes, required, field) => {
  expect(missingField({ ...inputs, ...changes }, required)).toBe(field);
});

test.each([
  ['', 0, true],
  [null, 0, true],
  [' ', 0, true],
  ['', 1, false],
  ['meera@example', 0, false],
  ['meera@example.com', 1, true],
])('the email address %j is accepted (required: %s): %s', (text, isRequired, isAccepted) => {
  expect(isEmailAcceptable(text, isRequired)).toBe(isAccepted);
});
