import type { Outlet } from '@/constants/records/outlet';
import { cityNameOf, findCities, findOutlets, organizeCityData } from './findOutlets';

const outlet = (name: string, city?: string, address_line_1?: string): Outlet => ({
  outlet_id: 1,
  name,
  outlet_address: { city, address_line_1 },
});
const outlets = [outlet('Grill A', 'Lakeside', 'Banyan Road'), outlet('Harbour', 'Port'), outlet('Pier', 'Lakeside')];

test.each([
  ['', ['Grill A', 'Harbour', 'Pier']],
  ['  ', ['Grill A', 'Harbour', 'Pier']],
  [' BANYAN ', ['Grill A']],
  // "Grill A" and "Banyan Road" are searched as one string, "Grill ABanyan Road".
  ['ab', ['Grill A']],
  ['lakeside', []],
])('a search for "%s" finds the outlets %j', (search, names) => {
  expect(findOutlets(outlets, search).map(({ name }) => name)).toEqual(names);
});

test.each([
  ['', ['Lakeside', 'Port']],
  [' SIDE ', ['Lakeside']],
  ['grill', []],
])('a search for "%s" finds the cities %j', (search, cities) => {
  expect(findCities([...outlets, { outlet_id: 4, name: 'Nowhere' }], search)).toEqual(cities);
});

test('the city directory is sorted by character code', () => {
  const cities = ['alder', undefined, 'Port', 'Ashford', '4 Bungalows', 'Alder', 'Port'];
  const directory = organizeCityData(cities.map((city) => outlet('Any', city)));
  expect(
    directory.map(({ letter, outlets: inCities }) => [letter, inCities.map(([first]) => cityNameOf(first))]),
  ).toEqual([
    ['4', ['4 Bungalows']],
    ['A', ['Alder', 'Ashford', 'alder']],
    ['P', ['Port']],
    ['U', ['Unknown']],
  ]);
  expect(directory[2]?.outlets).toEqual([[outlet('Any', 'Port'), outlet('Any', 'Port')]]);
});
