import type { LatLong } from '../../src/constants/records/address.ts';
import type { Amount } from '../../src/constants/records/values.ts';

/** A place that guests can search for. Names and streets are invented, but the districts are real. */
export interface Place extends LatLong {
  id: string;
  name: string;
  street: string;
  area: string;
  city: string;
  state: string;
  postcode: string;
}

type Row = [name: string, street: string, area: string, postcode: string, latitude: number, longitude: number];

const placesIn = (city: string, state: string, rows: Row[]): Place[] =>
  rows.map(([name, street, area, postcode, latitude, longitude], index) => ({
    id: `${city.toLowerCase()}-${index + 1}`,
    name,
    street,
    area,
    city,
    state,
    postcode,
    latitude,
    longitude,
  }));

export const places: Place[] = [
  ...placesIn('Ahmedabad', 'Gujarat', [
    ['Kite Museum Gardens', 'Kite Makers Street', 'Navrangpura', '380009', 23.0371, 72.5599],
    ['Peepal Lane Apartments', 'Peepal Lane', 'Navrangpura', '380009', 23.0398, 72.5552],
    ['Old Mill Studios', 'Spinners Road', 'Ellisbridge', '380006', 23.0242, 72.5671],
    ['Parrot Bridge', 'East Bank Promenade', 'Ellisbridge', '380006', 23.0269, 72.5742],
    ['Neem Court School', 'Neem Court', 'Usmanpura', '380013', 23.0497, 72.5683],
    ['Copper Pot Market', 'Copper Lane', 'Manek Chowk', '380001', 23.0236, 72.5893],
    ['Seven Wells House', 'Seven Wells Lane', 'Khadia', '380001', 23.0199, 72.5935],
    ['Lotus Tank Park', 'Tank Road', 'Vastrapur', '380015', 23.0388, 72.5293],
    ['Glasshouse Offices', 'Orchard Road', 'Vastrapur', '380015', 23.0341, 72.5257],
    ['Sunbird Tower', 'Ring Road', 'Satellite', '380015', 23.0274, 72.5085],
    ['Blue Door Clinic', 'Tamarind Street', 'Satellite', '380015', 23.0302, 72.5158],
    ['Banyan Cross', 'Banyan Cross Road', 'South Bopal', '380058', 23.0229, 72.4703],
    ['Marigold Homes', 'Marigold Avenue', 'South Bopal', '380058', 23.0178, 72.4661],
    ['Paper Crane Library', 'Lake View Road', 'Bopal', '380058', 23.0351, 72.4637],
    ['Weavers Yard', 'Loom Street', 'Ambli', '380058', 23.0312, 72.4849],
  ]),
  ...placesIn('Mumbai', 'Maharashtra', [
    ['Salt Pan Lofts', 'Salt Pan Lane', 'Bandra West', '400050', 19.0602, 72.8287],
    ['Pelican Steps', 'Sea Wall Road', 'Bandra West', '400050', 19.0523, 72.8209],
    ['Green Lantern Theatre', 'Chapel Hill', 'Bandra West', '400050', 19.0564, 72.8331],
    ['Monsoon House', 'Creek Road', 'Khar West', '400052', 19.0707, 72.8342],
    ['Tram Depot Food Hall', 'Depot Lane', 'Khar West', '400052', 19.0731, 72.8378],
    ['Fisher Gate Station', 'Station Road', 'Mahim', '400016', 19.0411, 72.8415],
    ['Cloud Nine Offices', 'Plot 9, East Complex', 'Bandra East', '400051', 19.0668, 72.8681],
    ['Anchor Point', 'Anchor Street', 'Santacruz West', '400054', 19.0822, 72.8361],
  ]),
  ...placesIn('Udaipur', 'Rajasthan', [['Lake Gate', 'Lantern Street', 'Old City', '313001', 24.5764, 73.6835]]),
];

/** Reads an address's coordinates, which may be strings. */
export const pointOf = (address: { latitude?: Amount; longitude?: Amount } | null | undefined): LatLong => ({
  latitude: Number(address?.latitude),
  longitude: Number(address?.longitude),
});

/** In kilometres. */
const earthDiameter = 12_742;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

export const kilometresBetween = (one: LatLong, other: LatLong): number => {
  const north = Math.sin(radians(other.latitude - one.latitude) / 2) ** 2;
  const east = Math.sin(radians(other.longitude - one.longitude) / 2) ** 2;
  const haversine = north + Math.cos(radians(one.latitude)) * Math.cos(radians(other.latitude)) * east;
  return earthDiameter * Math.asin(Math.sqrt(haversine));
};

/** `undefined` if the nearest place is 60 kilometres away or more. */
export const nearestPlace = (point: LatLong): Place | undefined => {
  const [nearest] = places.toSorted((one, other) => kilometresBetween(point, one) - kilometresBetween(point, other));
  return nearest && kilometresBetween(point, nearest) < 60 ? nearest : undefined;
};
