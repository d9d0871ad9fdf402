import { readNumber } from '../../src/constants/readNumber.ts';
import type { SavedAddress } from '../../src/constants/records/address.ts';
import type { ServerCart, ServerCartItem } from '../../src/constants/records/cart.ts';
import type { OrderCartItem, OrderPaymentTransaction } from '../../src/constants/records/order.ts';
import type { Outlet } from '../../src/constants/records/outlet.ts';
import type { OutletTable } from '../../src/constants/records/table.ts';
import type { Amount, ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { cartWith, serverCartOf, type StoredCart } from '../carts/carts.ts';
import { sum } from '../money.ts';
import { kilometresBetween, pointOf } from '../restaurant/places.ts';
import { movePoints } from '../rewards/points.ts';
import { Refusal } from '../route.ts';
import type { World } from '../worlds.ts';
import { allOrders, type StoredOrder } from './orders.ts';

interface NewOrder {
  cartId: ServerId;
  /** A key such as "CASH_ON_DELIVERY". `null` if the total is too low to need a payment. */
  paymentMethod: string | null;
  isPaid: boolean;
}

const now = () => new Date().toISOString();

const nextId = (world: World) => Math.max(9000, ...allOrders(world).map(({ order_id }) => order_id)) + 1;

/** The payment as its gateway reports it. Each gateway has its own list, but `CCAVENUE` has none. */
const transactionsOf = ({ paymentMethod, isPaid }: NewOrder, customerId: ServerId) => {
  if (!isPaid || paymentMethod === 'CCAVENUE') return { paytm_transactions: [], stripe_transactions: [] };
  const isStripe = paymentMethod === 'CREDIT_CARD/DEBIT_CARD';
  const transaction: OrderPaymentTransaction = {
    status: isStripe ? 'succeeded' : 'TXN_SUCCESS',
    customer: { id: customerId },
    refunds: [],
  };
  return isStripe
    ? { paytm_transactions: [], stripe_transactions: [transaction] }
    : { paytm_transactions: [transaction], stripe_transactions: [] };
};

const tableOf = ({ state }: World, { table_id }: StoredCart) =>
  Object.values(state.tables).find(({ id, code }) => isSameId(id, table_id) || code === table_id);

/** Adds the guest to the table's session. The first order at a free table opens one. */
const joinSession = ({ state }: World, table: OutletTable, orderId: number) => {
  const { code, outlet_id, ordering_mode } = table;
  table.current_session ??= { id: 3000 + orderId };
  if (!state.guest.sessions.some(({ outlet_table }) => outlet_table.code === code)) {
    const kind = ordering_mode?.restaurant_ordering_mode ?? 'fine_dine';
    state.guest.sessions.push({ outlet_table: { outlet_id, code, ordering_mode: { ordering_mode: kind } } });
  }
  return { id: table.current_session.id, settled_at: null };
};

const multiply = (amount: Amount | null | undefined, units: number) => (amount ? Number(amount) * units : amount);

/** In an order, a line's amounts cover all of its units. Free dishes have quantity 0 and keep the price of one unit. */
const orderLine = (line: ServerCartItem): OrderCartItem => {
  const units = line.quantity || 1;
  return {
    ...line,
    price: multiply(line.price, units),
    discounted_price: multiply(line.discounted_price, units),
    compare_price: multiply(line.compare_price, units),
    membership_price: multiply(line.membership_price, units),
    default_item_price: line.price,
    customizations: line.customizations?.map((choice) => ({ ...choice, price: multiply(choice.price, units) })),
    children: line.children?.map(orderLine),
  };
};

/** Leaves out free dishes, because the app already subtracts them from the order's item total. */
const discountOf = ({ offers = [] }: Pick<ServerCart, 'offers'>) =>
  sum(
    offers
      .filter(({ offer_type }) => offer_type !== 'free_items')
      .map(({ offer_discount_amount }) => readNumber(offer_discount_amount)),
  );

/** Formats amounts that the app shows exactly as it receives them. */
const formatAmount = (amount: Amount | null | undefined) => readNumber(amount).toFixed(2).replace('.00', '');

/** Where the order goes. `address` is only set for deliveries. */
const destinationOf = (world: World, cart: StoredCart) => {
  const outlet = world.state.outlets[cart.outlet_id];
  const mode = outlet?.ordering_modes?.find((each) => each.restaurant_ordering_mode_id === cart.ordering_mode_id);
  if (!outlet || !mode) throw new Refusal('This outlet does not take such orders');
  const address =
    mode.tab === 'delivery'
      ? world.state.guest.addresses.find((each) => each.customer_address_id === cart.customer_address_id)
      : undefined;
  return { outlet, mode, address };
};

/** Minutes that the rider needs from the outlet to the guest. `null` if nothing is delivered. */
const ridingTime = ({ outlet_address }: Outlet, address: SavedAddress | undefined) =>
  address ? Math.round(5 + 4 * kilometresBetween(pointOf(outlet_address), address)) : null;

/** Turns a cart into an order, even if it was ordered or paid for before. `booksOf` reports such mistakes. */
export const placeOrder = (world: World, order: NewOrder): StoredOrder => {
  const stored = cartWith(world, order.cartId);
  const { outlet, mode, address } = destinationOf(world, stored);
  const { customer } = world.state.guest;
  const { reward_points, ...cart } = serverCartOf(world, stored);
  const table = tableOf(world, stored);
  const id = nextId(world);

  const placed: StoredOrder = {
    order_id: id,
    order_label: `GV-${id}`,
    token: `GV${id}`,
    outlet_id: outlet.outlet_id,
    cart_id: stored.cart_id,
    status: { placed_at: now() },
    ordering_mode: {
      id: mode.restaurant_ordering_mode_id,
      tab: mode.tab,
      type: mode.restaurant_ordering_mode,
      display_name: outlet.ordering_modes_tabs?.find(({ tab }) => tab === mode.tab)?.display_name,
    },
    cart: {
      ...cart,
      cart_items: cart.cart_items?.map(orderLine) ?? [],
      reward_points: reward_points?.can_earn_reward_points?.points ?? 0,
      cashback: {
        used_cashback: formatAmount(stored.use_reward_points ? cart.cashback?.usable_customer_cashback : 0),
        can_earn_cashback: formatAmount(cart.cashback?.can_earn_cashback),
      },
    },
    net_total: formatAmount(cart.net_total),
    discount_amount: discountOf(cart),
    payment_method: order.paymentMethod === null ? null : { payment_method: order.paymentMethod },
    ...transactionsOf(order, customer.id),
    refunds: [],
    paid_at: order.isPaid ? now() : null,
    customer: { id: customer.id, name: customer.name ?? '' },
    customer_address: address ?? null,
    rider_information: null,
    outlet,
    table_name: table?.internal_name ?? null,
    table_code: table?.code ?? null,
    session: table && mode.restaurant_ordering_mode === 'fine_dine' ? joinSession(world, table, id) : null,
    feedback: null,
    // If the world `isLively`, it takes about a minute to prepare the food, and another to deliver it.
    kitchen_preparation_time: world.isLively ? 1 : 20,
    arrival_time: address && world.isLively ? 1 : ridingTime(outlet, address),
  };
  stored.order_id = id;
  movePoints(world.state.guest, 'redeemed', Number(placed.cart?.cashback?.used_cashback), {
    order_label: placed.order_label,
  });
  world.state.guest.orders.unshift(placed);
  return placed;
};
