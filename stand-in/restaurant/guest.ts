import type { SavedAddress } from '../../src/constants/records/address.ts';
import type { CustomerRecord } from '../../src/constants/records/customer.ts';
import type { OrderRecord } from '../../src/constants/records/order.ts';
import { outlets } from './outlets.ts';

/** What the app stores of a guest who is logged in. */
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

/** Riverfront delivers to the first two, Bopal to the third, nobody to the last. */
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

const yesterday = Date.now() - 24 * 60 * 60_000;
const at = (minutes: number) => new Date(yesterday + minutes * 60_000).toISOString();

/** Delivered, and not rated yet. */
export const deliveredOrder: OrderRecord = {
  order_id: 9001,
  order_label: 'GV-9001',
  token: 'GV9001',
  outlet_id: 1,
  cart_id: 8001,
  status: {
    placed_at: at(0),
    restaurant_accepted_at: at(2),
    restaurant_ready_at: at(18),
    rider_accept_at: at(10),
    rider_reached_restaurant_at: at(17),
    rider_picked_up_at: at(19),
    rider_reached_to_location_at: at(33),
    rider_delivered_at: at(35),
  },
  ordering_mode: { id: 1, tab: 'delivery', type: 'delivery', display_name: 'Delivery' },
  cart: {
    cart_items: [
      {
        item_id: 1301,
        title: 'Old City Butter Chicken',
        quantity: 1,
        price: 349,
        food_type: 'non-vegetarian',
        show_agmark: true,
        customizations: [{ name: 'Two butter naans', price: 0 }],
      },
      {
        item_id: 2006,
        title: 'Cutting Chai',
        quantity: 2,
        price: 49,
        food_type: 'vegetarian',
        show_agmark: true,
        customizations: [],
      },
    ],
    gross_total: 447,
    net_total: 519.35,
    gst_amount: 22.35,
    delivery_charge: 40,
    packaging_charge: 10,
    offers: [],
  },
  net_total: 519.35,
  discount_amount: 0,
  payment_method: { payment_method: 'CASH_ON_DELIVERY' },
  paytm_transactions: [],
  stripe_transactions: [],
  refunds: [],
  customer: { id: customer.id, name: customer.name ?? '' },
  customer_address: {
    latitude: 23.0398,
    longitude: 72.5552,
    block_number: 'B-402, Peepal Lane Apartments',
    land_mark: 'Opposite the kite shop',
    city: 'Ahmedabad',
    state: 'Gujarat',
  },
  rider_information: { first_name: 'Irfan', last_name: 'Qureshi', mobile_number: '9000000001', country_code: '+91' },
  outlet: outlets[0],
  feedback: null,
  kitchen_preparation_time: 20,
  arrival_time: 15,
};
