import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { cartAt, cartWith, serverCartOf, type StoredCart } from '../carts/carts.ts';
import { placeOrder } from '../orders/placeOrder.ts';
import { billWith, sentBill } from '../payments/bills.ts';
import { addToBooks } from '../payments/books.ts';
import { cardRoutes } from '../payments/cardRoutes.ts';
import { gatewayRoutes } from '../payments/gatewayRoutes.ts';
import { cartFields } from '../payments/paymentRequests.ts';
import { nameOf, type Purchase } from '../payments/purchases.ts';
import { fulfilWhenDue, nextGatewayStatus, openTransaction, transactionWith } from '../payments/transactions.ts';
import { walletRoutes } from '../payments/walletRoutes.ts';
import { lookUp, Refusal, type Route, route, WrongRequest } from '../route.ts';
import type { World } from '../worlds.ts';

const transactionsFor = ({ state }: World, purchase: Purchase) =>
  state.payments.transactions.filter(({ purchases }) => purchases.some((each) => nameOf(each) === nameOf(purchase)));

/** Only accepts payment after ordering, such as cash. Returns `null` if the total is too low to need a method. */
const methodOfOrder = (world: World, cart: StoredCart, id: ServerId | null) => {
  const { paymentMethods, charges } = world.state;
  if (id === null) {
    if (Number(serverCartOf(world, cart).net_total) < charges.minimumToPayOnline) return null;
    throw new Refusal('Please choose how you want to pay');
  }
  const method = paymentMethods.find((each) => isSameId(each.payment_method_id, id));
  if (method?.payment_provider === 'cash-on-delivery') return method.payment_method;
  throw new WrongRequest(`Method ${id} has to be paid before ordering`);
};

const orderRoutes = [
  route(
    'create_order',
    (world, { ids, body: { cart_id, payment_method_id } }) => {
      const { state } = world;
      const cart = cartAt(world, { outletId: ids.outletId, cartId: cart_id });
      const paymentMethod = methodOfOrder(world, cart, payment_method_id);
      addToBooks(world, { kind: 'cart', id: cart_id });
      const order = placeOrder(world, { cartId: cart_id, paymentMethod, isPaid: false });
      return { order, outlet_settings: state.outlets[ids.outletId]?.settings, restaurant_settings: state.restaurant };
    },
    { body: { cart_id: 'number', ...cartFields, payment_method_id: 'number|null' }, needsLogin: true },
  ),
  route(
    'check_order_status',
    (world, { ids }) => {
      fulfilWhenDue(world, transactionsFor(world, { kind: 'cart', id: ids.cartId }));
      const { order_id } = cartWith(world, ids.cartId);
      return order_id === undefined ? {} : { order_id };
    },
    { query: { payment_transaction_id: 'text?' } },
  ),
];

const outcomeRoutes = [
  route(
    'check_dine_in_table_payment_status',
    (world, { body: { order_ids } }) => {
      const ids = (order_ids as ServerId[]).map(String);
      for (const id of ids) fulfilWhenDue(world, transactionsFor(world, { kind: 'order', id }));
      const isUnpaid = (order: { order_id: ServerId; paid_at?: string | null }) =>
        ids.includes(String(order.order_id)) && !order.paid_at;
      if (world.state.guest.orders.some(isUnpaid)) throw new Refusal('Not paid yet');
    },
    { body: { payment_transaction_id: 'text|null', order_ids: 'list' }, needsLogin: true },
  ),
  route(
    'check_bill_payment_status',
    (world, { query }) => {
      const bill = billWith(world, query.customer_bill_payment_detail_id);
      fulfilWhenDue(world, transactionsFor(world, { kind: 'bill', id: bill.id }));
      if (bill.paid_at) bill.isSettled = true;
      return { customer_bill_payment_details: sentBill(bill) };
    },
    { query: { customer_bill_payment_detail_id: 'number' }, needsLogin: true },
  ),
];

const methodRoutes = [
  route(
    'fetch_outlet_payment_configurations',
    ({ state }, { ids, query }) => {
      const { ordering_modes } = lookUp(state.outlets, ids.outletId, 'outlet');
      // Outlets that only accept bill payments may have no ordering modes.
      if (ordering_modes?.length && query.ordering_mode_id === undefined)
        throw new WrongRequest('"ordering_mode_id" is missing');
      return { available_payments: state.paymentMethods };
    },
    { query: { cart_id: 'number?', ordering_mode_id: 'number?' } },
  ),
  route('fetch_saved_upi_ids', ({ state }) => ({ payer_accounts: state.guest.savedMethods.upiIds }), {
    needsLogin: true,
  }),
  route(
    'delete_saved_upi_id',
    ({ state: { guest } }, { ids }) => {
      guest.savedMethods.upiIds = guest.savedMethods.upiIds.filter(({ id }) => !isSameId(id, ids.upiId));
    },
    { needsLogin: true },
  ),
];

const isUpiId = (id: string) => /^[\w.-]+@[a-z]+$/i.test(id.trim());
const checkUpiId = (upi: string) => {
  if (!isUpiId(upi)) throw new Refusal('This UPI id does not exist');
};
const upiApps = [
  { name: 'MangoMoney', iconUrl: '/pictures/honey/mango.svg' },
  { name: 'Chai Pay', iconUrl: '/pictures/leaf/tea.svg' },
  { name: 'Coconut', iconUrl: '/pictures/sky/coconut.svg' },
];

const upiRoutes = [
  route('fetch_upi_apps_list', () => ({ upi_apps: upiApps }), { needsLogin: true }),
  route('fetch_upi_apps_list_for_clubmembership', () => ({ upi_apps: upiApps }), { needsLogin: true }),
  route('validate_upi_id', (_, { body }) => checkUpiId(body.upi), { body: { upi: 'text' }, needsLogin: true }),
  route('validate_upi_id_for_club_membership', (_, { body }) => checkUpiId(body.upi), {
    body: { upi: 'text', paytm_transaction_id: 'text' },
    needsLogin: true,
  }),
  route(
    'fetch_paytm_bin_detail_for_club_membership',
    (_, { body: { six_digit_bin } }) => {
      // Treat card numbers that start with 5 as debit cards, and refuse those that start with 37.
      const kind = six_digit_bin.startsWith('5') ? 'DEBIT_CARD' : 'CREDIT_CARD';
      const isAccepted = !six_digit_bin.startsWith('37');
      const body = isAccepted ? { binDetail: { paymentMode: kind } } : { errorMessage: 'This card is not accepted.' };
      return { bin_details: { body } };
    },
    { body: { six_digit_bin: /^\d{6}$/, paytm_transaction_id: 'text' }, needsLogin: true },
  ),
];

/**
 * Finds a cart by its own token. Once the app has started a hosted payment for the cart, it sends the token of that
 * payment instead.
 */
const cartWithToken = ({ state: { carts, payments } }: World, token: string) => {
  const earlier = payments.transactions.find(({ cart_token }) => cart_token === token);
  const cart = carts.find((each) => each.token === token || earlier?.purchases[0]?.id === each.cart_id);
  if (!cart) throw new Refusal('There is no such cart', 404);
  return cart;
};

/** Payments on the hosted page, which is only used for carts. */
const hostedRoutes = [
  route(
    'init_hdfcTransaction',
    (world, { body: { token }, origin }) => {
      const { cart_id } = cartWithToken(world, token);
      const transaction = openTransaction(world, [{ kind: 'cart', id: cart_id }], 'CCAVENUE');
      return { token: transaction.cart_token, callurl: `${origin}/gateway/${transaction.id}/hosted` };
    },
    { body: { ...cartFields, payment_method_id: 'number', token: 'text' }, needsLogin: true },
  ),
  route(
    'hdfc_payment_status',
    (world, { query: { token } }) => {
      const { hostedGateway } = world.state.payments.confirmAfter;
      if (nextGatewayStatus(transactionWith(world, token), hostedGateway) !== 'TXN_SUCCESS')
        throw new Refusal('Not paid');
    },
    { query: { token: 'text' }, needsLogin: true },
  ),
];

export const paymentRoutes: Route[] = [
  ...methodRoutes,
  ...orderRoutes,
  ...outcomeRoutes,
  ...upiRoutes,
  ...hostedRoutes,
  ...gatewayRoutes,
  ...cardRoutes,
  ...walletRoutes,
];
