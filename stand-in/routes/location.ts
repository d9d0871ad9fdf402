import { createRequire } from 'node:module';
import { nearestPlace, type Place, places } from '../restaurant/places.ts';
import { routeBetween } from '../restaurant/streets.ts';
import { Refusal, route } from '../route.ts';

// Loaded with `require`, because Node can't import the package's functions by name.
const { encode } = createRequire(import.meta.url)(
  '@googlemaps/polyline-codec',
) as typeof import('@googlemaps/polyline-codec');

const components = ({ street, area, city, state, postcode }: Place) => [
  { long_name: street, types: ['route'] },
  { long_name: area, types: ['political', 'sublocality', 'sublocality_level_1'] },
  { long_name: city, types: ['locality', 'political'] },
  { long_name: state, types: ['administrative_area_level_1', 'political'] },
  { long_name: 'India', types: ['country', 'political'] },
  { long_name: postcode, types: ['postal_code'] },
];

const describe = ({ name, street, area, city, state }: Place) => [name, street, area, city, state, 'India'].join(', ');

/** Each search word has to be the start of a word in the place's name or address. */
const fits = (place: Place, keyword: string) => {
  const words = describe(place).toLowerCase().split(/\W+/);
  return keyword
    .toLowerCase()
    .split(/\W+/)
    .every((wanted) => words.some((word) => word.startsWith(wanted)));
};

export const locationRoutes = [
  route(
    'fetch_address_from_lat_long',
    (_, { query }) => {
      const place = nearestPlace(query);
      if (!place) return { address: [{ status: 'ZERO_RESULTS', results: [] }] };
      return { address: [{ status: 'OK', results: [{ address_components: components(place) }] }] };
    },
    {
      query: {
        latitude: 'number',
        longitude: 'number',
        latitudeDelta: 'number?',
        longitudeDelta: 'number?',
        forceRefresh: 'boolean?',
        from: 'text?',
      },
    },
  ),
  route(
    'search_address',
    (_, { query }) => ({
      address: {
        predictions: places
          .filter((place) => fits(place, query.keyword))
          .slice(0, 8)
          .map((place) => ({
            place_id: place.id,
            description: describe(place),
            structured_formatting: { main_text: place.name },
          })),
      },
    }),
    { query: { keyword: 'text' } },
  ),
  route(
    'fetch_Latitude_longitude_from_place_id',
    (_, { query }) => {
      const place = places.find(({ id }) => id === query.place_id);
      if (!place) throw new Refusal('There is no such place', 404);
      return { address: { geometry: { lat: place.latitude, lng: place.longitude } } };
    },
    { query: { place_id: 'text' } },
  ),
  route(
    'get_direction',
    (_, { query }) => {
      const points = routeBetween(
        { latitude: query.origin_latitude, longitude: query.origin_longitude },
        { latitude: query.destination_latitude, longitude: query.destination_longitude },
      );
      const polyline = encode(points.map(({ latitude, longitude }) => [latitude, longitude]));
      return { address: { routes: [{ overview_polyline: { points: polyline } }] } };
    },
    {
      query: {
        origin_latitude: 'number',
        origin_longitude: 'number',
        destination_latitude: 'number',
        destination_longitude: 'number',
      },
    },
  ),
];
