import type { SavedAddress } from '../../src/constants/records/address.ts';
import { kilometresBetween, pointOf } from '../restaurant/places.ts';
import { Refusal, route } from '../route.ts';
import type { Device } from '../state.ts';
import type { World } from '../worlds.ts';

const deviceWith = (world: World, id: string): Device => {
  const device = world.state.devices.find((each) => each.id === Number(id));
  if (!device) throw new Refusal(`There is no device ${id}`, 404);
  return device;
};

const registerDevice = ({ state }: World, device_id: string, platform: string): Device => {
  const known = state.devices.find((device) => device.device_id === device_id);
  if (known) return known;
  const device = { id: 7001 + state.devices.length, device_id, platform };
  state.devices.push(device);
  return device;
};

const addressWith = ({ state }: World, id: string): SavedAddress => {
  const address = state.guest.addresses.find((each) => each.customer_address_id === Number(id));
  if (!address) throw new Refusal('This is not one of your saved addresses', 404);
  return address;
};

const addressShape = {
  latitude: 'number',
  longitude: 'number',
  tag: 'text',
  block_number: 'text',
  land_mark: 'text',
  location_name: 'text|null',
  city: 'text|null',
  state: 'text|null',
  region: 'text|null',
} as const;

export const guestRoutes = [
  route(
    'register_user_device',
    (world, { body }) => ({
      device: registerDevice(world, body.device_id, body.platform),
      api_key: 'demo-signing-key',
    }),
    { body: { device_id: 'text', platform: ['android', 'ios'] } },
  ),
  route(
    'update_fcm_token',
    (world, { ids, body }) => {
      deviceWith(world, ids.deviceId).token = body.token;
    },
    { body: { token: 'text' } },
  ),
  route(
    'change_language',
    (world, { ids, body }) => {
      deviceWith(world, ids.deviceId).language_id = body.language_id;
    },
    { body: { language_id: 'number' } },
  ),
  route('verifyAuthToken', () => ({}), { needsLogin: true }),
  route(
    'logout',
    (world, { ids }) => {
      deviceWith(world, ids.deviceId);
      delete world.state.guest.token;
    },
    { needsLogin: true },
  ),
  route('check_user_has_session', ({ state }) => ({ sessions: state.guest.sessions }), { needsLogin: true }),

  route('fetch_saved_address_list', ({ state }) => ({ customer_addresses: state.guest.addresses }), {
    query: { device_id: 'number?' },
    needsLogin: true,
  }),
  route(
    'add_address',
    ({ state }, { body: { device_id: _, ...form } }) => {
      const ids = state.guest.addresses.map((address) => address.customer_address_id);
      const address: SavedAddress = { customer_address_id: Math.max(0, ...ids) + 1, ...form };
      state.guest.addresses.push(address);
      return { customer_address: address };
    },
    { body: { device_id: 'number|null', ...addressShape }, needsLogin: true },
  ),
  route(
    'edit_address',
    (world, { ids, body }) => ({ customer_address: Object.assign(addressWith(world, ids.addressId), body) }),
    { body: addressShape, needsLogin: true },
  ),
  route(
    'delete_address',
    (world, { ids }) => {
      const { guest } = world.state;
      const deleted = addressWith(world, ids.addressId);
      guest.addresses = guest.addresses.filter((address) => address !== deleted);
    },
    { needsLogin: true },
  ),
  route(
    'address_validation',
    (world, { ids }) => {
      const address = addressWith(world, ids.addressId);
      const outlet = pointOf(world.state.outlets[ids.outletId]?.outlet_address);
      const isInReach = kilometresBetween(outlet, address) <= (world.state.reach[ids.outletId] ?? 0);
      if (!isInReach) throw new Refusal('This outlet does not deliver to the address');
    },
    { needsLogin: true },
  ),
];
