import { addressDetails } from './addressDetails';
import { readPlaceNames } from './readPlaceNames';

test.each([
  [{ block_number: 'B 4', land_mark: 'Old mill', city: 'Surat', state: 'Gujarat' }, 'B 4, Old mill, Surat, Gujarat'],
  [{ block_number: 'B 4', land_mark: 'NA', city: '', state: null }, 'B 4'],
  [{ block_number: '', land_mark: 'Old mill', city: 'NA', state: 'Gujarat' }, ', Old mill, Gujarat'],
])('the address %j is shown as "%s"', (address, line) => {
  expect(addressDetails(address)).toBe(line);
});

const street = { long_name: 'Lake Road', types: ['route'] };
const area = { long_name: 'Adajan', types: ['political', 'sublocality_level_1'] };
const city = { long_name: 'Surat', types: ['locality', 'political'] };
const state = { long_name: 'Gujarat', types: ['administrative_area_level_1'] };

test.each([
  [
    'a street, area, city and state',
    'Lake Road, Adajan, Gujarat',
    'Adajan',
    'Surat',
    'Gujarat',
    [street, area, city, state],
  ],
  ['only a city and street', 'Lake Road', 'Surat', 'Surat', '', [city, street]],
  ['only a street and state', 'Lake Road, Gujarat', 'Lake Road', '', 'Gujarat', [street, state]],
])(
  'a location with %s has the address "%s" and the region "%s"',
  (_, currentLocation, region, cityName, stateName, address_components) => {
    const names = readPlaceNames([{ status: 'OK', results: [{ address_components }] }]);
    expect(names).toEqual({ currentLocation, region, city: cityName, state: stateName });
  },
);

test.each([
  [undefined],
  [[]],
  [[{ status: 'ZERO_RESULTS', results: [{ address_components: [street] }] }]],
  [[{ status: 'OK', results: [{}] }]],
])('no address is read from the response %j', (reply) => {
  expect(readPlaceNames(reply)).toBeUndefined();
});
