import type { SavedAddress } from '../../src/constants/records/address.ts';
import type { CustomerRecord } from '../../src/constants/records/customer.ts';

/** The login token in worlds that start with a guest who is logged in. */
export const guestToken = 'demo-guest-token';

export const customer: CustomerRecord = {
  id: 501,
  name: 'Meera Shah',
  email: 'meera@example.com',
  mobile_number: '9876543210',
  country_code: '+91',
  date_of_birth: '1994-08-17',
  reward_points: 100,
};

/** Riverfront delivers to the first two and Bopal to the third. No outlet delivers to the last one. */
export const addresses: SavedAddress[] = [
  {
    customer_address_id: 1,
    tag: 'home',
    block_number: 'B-402, Peepal Lane Apartments',
    land_mark: 'Opposite the kite shop',
    location_name: 'Peepal Lane, Navrangpura, Gujarat, India',
    region: 'Navrangpura',
    city: 'Ahmedabad',
    state: 'Gujarat',
    latitude: 23.0398,
    longitude: 72.5552,
  },
  {
    customer_address_id: 2,
    tag: 'work',
    block_number: '3rd floor, Old Mill Studios',
    land_mark: 'Red gate',
    location_name: 'Spinners Road, Ellisbridge, Gujarat, India',
    region: 'Ellisbridge',
    city: 'Ahmedabad',
    state: 'Gujarat',
    latitude: 23.0242,
    longitude: 72.5671,
  },
  {
    customer_address_id: 3,
    tag: 'Grandma',
    block_number: '12 Marigold Homes',
    land_mark: 'Behind the temple',
    location_name: 'NA',
    region: 'NA',
    city: 'NA',
    state: 'NA',
    latitude: 23.0178,
    longitude: 72.4661,
  },
  {
    customer_address_id: 4,
    tag: 'hotel',
    block_number: 'Room 11, Lake Gate Inn',
    land_mark: 'Ghat steps',
    location_name: 'Lantern Street, Old City, Rajasthan, India',
    region: 'Old City',
    city: 'Udaipur',
    state: 'Rajasthan',
    latitude: 24.5764,
    longitude: 73.6835,
  },
];
