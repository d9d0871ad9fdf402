import { groupBy } from 'es-toolkit/array/groupBy';
import type { Outlet } from '@/constants/records/outlet';

const matches = (text: string, search: string) => text.toLowerCase().includes(search.trim().toLowerCase());

const searchedText = ({ name, outlet_address: address }: Outlet) =>
  [name, address?.address_line_1, address?.address_line_2].join('');

/** Searches the outlets' names and streets. An empty search returns all outlets. */
export const findOutlets = (outlets: Outlet[], search: string) =>
  outlets.filter((outlet) => matches(searchedText(outlet), search));

/** Returns each city once, in the order of the outlets. */
export const findCities = (outlets: Outlet[], search = '') => {
  const cities = outlets.flatMap(({ outlet_address: address }) => address?.city || []);
  return [...new Set(cities)].filter((city) => matches(city, search));
};

/** Case-insensitive. */
export const isInCity = ({ outlet_address: address }: Outlet, city: string) =>
  address?.city?.toLowerCase() === city.toLowerCase();

export const cityNameOf = (outlet: Outlet | undefined) => outlet?.outlet_address?.city || 'Unknown';

export interface CityGroup {
  letter: string;
  /** One list of outlets for each city that begins with the letter. */
  outlets: Outlet[][];
}

/** Groups the outlets by city, and the cities by first letter. Sorts by character code in every language. */
export const organizeCityData = (outlets: Outlet[] | null | undefined): CityGroup[] => {
  const byCity = groupBy(outlets ?? [], cityNameOf);
  const byLetter = groupBy(Object.keys(byCity).sort(), (city) => city.charAt(0).toUpperCase());
  return Object.entries(byLetter)
    .sort(([one], [other]) => (one < other ? -1 : 1))
    .map(([letter, cities]) => ({ letter, outlets: cities.map((city) => byCity[city] ?? []) }));
};
