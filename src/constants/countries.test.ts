import {
  countryDialTable,
  getCountryCodeByCallingCode,
  getDialCodeUsingCountryCode,
  getUserCountryName,
} from './countries';

test('the country table is complete, without duplicates and sorted by English name', () => {
  const plain = (name: string) => name.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
  const names = countryDialTable.map(({ en }) => plain(en));

  expect(countryDialTable).toHaveLength(235);
  expect(new Set(countryDialTable.map(({ code }) => code)).size).toBe(235);
  expect(names).toEqual([...names].sort());
  expect(
    countryDialTable.filter(
      ({ code, dialCode, mask, ru, lt, tr }) =>
        !/^[A-Z]{2}$/.test(code) || !/^\+\d+$/.test(dialCode) || !/^[9 ().-]+$/.test(mask) || !(ru && lt && tr),
    ),
  ).toEqual([]);
  expect(countryDialTable.find(({ code }) => code === 'IN')).toEqual({
    ru: 'Индия',
    lt: 'Indija',
    tr: 'Hindistan',
    en: 'India',
    flag: '🇮🇳',
    code: 'IN',
    dialCode: '+91',
    mask: '99999 99999',
  });
});

test('if countries share a calling code, the first one in the table is found', () => {
  expect(
    ['+1', '+7', '+44', '+61', '+1242', '+999'].map((code) => getUserCountryName({ countryCallingCode: code })),
  ).toEqual(['Canada', 'Kazakhstan', 'Guernsey', 'Australia', 'Bahamas', undefined]);
});

test('an unknown country code or calling code returns undefined', () => {
  expect(['IN', 'CA', 'ZZ', null].map((countryCode) => getDialCodeUsingCountryCode({ countryCode }))).toEqual([
    '+91',
    '+1',
    undefined,
    undefined,
  ]);
  expect(['+91', '91', undefined].map((countryCode) => getCountryCodeByCallingCode({ countryCode }))).toEqual([
    '+91',
    undefined,
    undefined,
  ]);
});
