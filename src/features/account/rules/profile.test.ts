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
  ['an unchanged profile', undefined, inputs, customer],
  [
    'a new name',
    { email, customer_name: 'Meera', date_of_birth: '1994-08-17' },
    { ...inputs, fullName: 'Meera' },
    customer,
  ],
  [
    'a new name in a form without a date of birth',
    { email, customer_name: 'Meera' },
    { ...withoutBirth, fullName: 'Meera' },
    customer,
  ],
  [
    'a phone number with a new calling code',
    { email, mobile_number: '9876543210', country_code: '+1' },
    { ...withoutBirth, countryCode: '+1' },
    customer,
  ],
  [
    'a new number with a leading 0',
    { email, mobile_number: '612345678', country_code: '+33' },
    { ...withoutBirth, mobileNo: '0612345678', countryCode: '+33' },
    customer,
  ],
  [
    'a new email address followed by a space',
    { email: 'asha@example.com' },
    { ...withoutBirth, email: 'asha@example.com ' },
    customer,
  ],
  ['the old email address followed by a space', undefined, { ...withoutBirth, email: `${email} ` }, customer],
  ['a removed email address', { email }, { ...withoutBirth, email: '' }, customer],
  [
    'an empty email field of a guest without an address',
    { email: null },
    { ...withoutBirth, email: '' },
    { ...customer, email: null },
  ],
  [
    'a missing email field of a guest without an address',
    undefined,
    { ...withoutBirth, email: null },
    { ...customer, email: null },
  ],
  [
    'an empty date of birth of a guest without one',
    { email },
    { ...inputs, dob: '' },
    { ...customer, date_of_birth: null },
  ],
])('the update for %s is %j', (_name, request, typed, stored) => {
  expect(profileUpdate(typed, stored)).toEqual(request);
});

const all = { isCustomerEmailRequired: 1, isCustomerDOBRequired: 1 };
test.each([
  [{ fullName: '', email: '' }, {}, 'fullName'],
  [{ email: '', dob: '' }, {}, undefined],
  [{ email: ' ', dob: '' }, all, 'email'],
  [{ dob: '' }, all, 'dob'],
  [{ mobileNo: '' }, {}, 'mobileNo'],
])('with the inputs %j and the settings %j, the first missing field is %s', (changes, required, field) => {
  expect(missingField({ ...inputs, ...changes }, required)).toBe(field);
});

test.each([
  ['an empty email field is accepted', '', 0, true],
  ['a missing email field is accepted', null, 0, true],
  ['an email field with only a space is accepted', ' ', 0, true],
  ['an empty email field is rejected if an address is required', '', 1, false],
  ['an email address without a full domain is rejected', 'meera@example', 0, false],
  ['a complete email address is accepted', 'meera@example.com', 1, true],
])('%s', (_name, text, isRequired, isAccepted) => {
  expect(isEmailAcceptable(text, isRequired)).toBe(isAccepted);
});
