import type { RestaurantOrderingMode } from '../../src/constants/records/outlet.ts';
import { newGuest } from '../account/accounts.ts';
import { fillCart, newCart } from '../carts/carts.ts';
import { plainItems } from '../carts/plainItems.ts';
import { modeIds } from '../restaurant/outlets.ts';
import type { World } from '../worlds.ts';
import type { StoredOrder } from './orders.ts';
import { placeOrder } from './placeOrder.ts';

export interface SampleOrder {
  mode?: RestaurantOrderingMode;
  outletId?: number;
  /** Quantities by dish id. Only works for dishes without required choices. */
  dishes?: Record<number, number>;
  paymentMethod?: string;
  usesCashback?: boolean;
  /** The code of the guest's table. */
  tableCode?: string;
  /** The name of another guest who places the order, such as a friend at the same table. */
  friend?: string;
}

const supper = { 1504: 1, 1307: 2, 2005: 1 };
const unpaidMethods = ['CASH_ON_DELIVERY', 'PAY_LATTER'];

/** Places an order as a new guest, then switches back to the world's own guest. */
const asFriend = ({ state }: World, name: string, order: () => StoredOrder) => {
  const { guest, otherGuests } = state;
  const friend = newGuest(state, {});
  friend.customer.name = name;
  Object.assign(state, { guest: friend, otherGuests: [...otherGuests, guest] });
  try {
    return order();
  } finally {
    Object.assign(state, { guest, otherGuests: [...otherGuests, friend] });
  }
};

const ownOrder = (world: World, sample: Omit<SampleOrder, 'friend'>): StoredOrder => {
  const { mode = 'delivery', outletId = 1, dishes = supper, paymentMethod = 'CASH_ON_DELIVERY', tableCode } = sample;
  const { guest, tables } = world.state;
  const table = tableCode === undefined ? undefined : tables[tableCode];
  const cart = newCart(world, {
    device_id: null,
    outlet_id: outletId,
    ordering_mode_id: modeIds[mode],
    customer_address_id: mode === 'delivery' ? (guest.addresses[0]?.customer_address_id ?? null) : null,
    table_id: table ? String(table.id) : null,
    session_id: table?.current_session?.id ?? null,
    special_instructions: '',
    use_reward_points: sample.usesCashback ?? false,
  });
  fillCart(world, cart, plainItems(dishes), 'en');
  return placeOrder(world, { cartId: cart.cart_id, paymentMethod, isPaid: !unpaidMethods.includes(paymentMethod) });
};

/** Places an order as if it came from the app. The guest orders unless a friend is named. */
export const sampleOrder = (world: World, { friend, ...sample }: SampleOrder = {}): StoredOrder =>
  friend ? asFriend(world, friend, () => ownOrder(world, sample)) : ownOrder(world, sample);
