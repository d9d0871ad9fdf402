import type { ServerId } from '../../src/constants/records/values.ts';
import type { EndpointKey } from '../endpointPaths.ts';
import { cartAt } from '../carts/carts.ts';
import { Refusal, type Route, route, WrongRequest } from '../route.ts';
import type { Shape } from '../shapes.ts';
import type { World } from '../worlds.ts';
import { billWith, openBill, sentBill } from './bills.ts';
import { saveUpiId } from './savedMeans.ts';
import { amountOf, nextGatewayStatus, openTransaction, type Transaction, transactionWith } from './transactions.ts';
import type { Thing } from './things.ts';

// The main gateway. It has separate endpoints for carts, tables, bills, club memberships and voucher passes.

export const cartFields = {
  user_removed_offer_ids: 'list',
  items: 'record',
  use_reward_points: 'boolean',
} as const satisfies Shape;
const methodId = { payment_method_id: 'number|null?' } as const satisfies Shape;
export const billFields = { bill_payment_offer_id: 'number|null?', amount: 'number|text' } as const satisfies Shape;

interface Sent {
  [name: string]: unknown;
}
interface Ids {
  outletId?: string;
  /** Only set when the guest pays for a cart. */
  cartId?: string;
}

export const thingsToPay = {
  cart: (world: World, { outletId = '', cartId = '' }: Ids): Thing[] => [
    { kind: 'cart', id: cartAt(world, { outletId, cartId }).cart_id },
  ],
  table: (_: World, __: Ids, { order_ids }: Sent): Thing[] => {
    const ids = order_ids as ServerId[];
    if (ids.length === 0) throw new Refusal('There is nothing to pay at this table');
    return ids.map((id) => ({ kind: 'order', id }));
  },
  bill: (world: World, { outletId }: Ids, { amount, bill_payment_offer_id }: Sent): Thing[] => {
    const offerId = (bill_payment_offer_id ?? null) as ServerId | null;
    const { id } = openBill(world, { outletId: Number(outletId), amount: Number(amount), offerId });
    return [{ kind: 'bill', id }];
  },
  club: (_: World, __: Ids, sent: Sent): Thing[] => [{ kind: 'tier', id: sent.club_membership_tier_id as ServerId }],
  voucher: (_: World, __: Ids, sent: Sent): Thing[] => [{ kind: 'pass', id: sent.membership_id as ServerId }],
};
type Flow = keyof typeof thingsToPay;

/** The extra field in responses about a bill. `undefined` for other purchases. */
export const billDetailsOf = (world: World, things: Thing[]) => {
  const bill = things.find(({ kind }) => kind === 'bill');
  return bill && { customer_bill_payment_details: sentBill(billWith(world, bill.id)) };
};

const initRoute = (flow: Flow, key: EndpointKey, body: Shape): Route =>
  route(
    key,
    (world, { ids, body: sent }) => {
      const things = thingsToPay[flow](world, ids as Ids, sent as Sent);
      const { id, cart_token } = openTransaction(world, things);
      return { paytm_transaction: { id, cart_token }, ...billDetailsOf(world, things) };
    },
    { body, isForGuest: true },
  );

const modeNames = ['UPI', 'BALANCE', 'NET_BANKING', 'CREDIT_CARD', 'DEBIT_CARD'];
const banks = [
  ['Bank of Sabarmati', 'SABR'],
  ['Ganga Savings Bank', 'GNGA'],
  ['Konkan Coast Bank', 'KNKN'],
  ['Deccan Cooperative', 'DECN'],
  ['Malabar Trust', 'MLBR'],
  ['Himalaya Bank', 'HIML'],
  ['First Bank of Kutch', 'KTCH'],
  ['Monsoon Bank', 'MNSN'],
].map(([channelName, channelCode]) => ({ channelName, channelCode }));

/** Lists the gateway's methods. `modesOff` in the world's state switches some of them off. */
const modesRoute = (key: EndpointKey, body: Shape): Route =>
  route(
    key,
    ({ state }) => ({
      payment_options: {
        body: {
          merchantPayOption: {
            paymentModes: modeNames.map((paymentMode) => ({
              paymentMode,
              isDisabled: { merchantAccept: String(!state.payments.modesOff.includes(paymentMode)) },
              ...(paymentMode === 'NET_BANKING' && { payChannelOptions: banks.slice(0, 5) }),
            })),
          },
        },
      },
    }),
    { body: { token_type: ['ACCESS'], ...body }, isForGuest: true },
  );

const banksRoute = (key: EndpointKey, body: Shape): Route =>
  route(key, () => ({ banks: { body: { nbPayOption: { payChannelOptions: banks } } } }), {
    body: { token_type: ['ACCESS'], ...body },
    isForGuest: true,
  });

const methodFields = {
  payment_method_id: 'number|null?',
  payment_method: 'text?',
  payer_account: 'text?',
  channel_code: 'text?',
  pspApp: 'text?',
  osType: /^(android|ios)$/,
  card_number: 'text?',
  cvv: 'text?',
  expiry_date: 'text?',
} as const;

const methodKey = ({ state }: World, { payment_method_id, payment_method }: Sent) =>
  state.paymentMethods.find((method) => String(method.payment_method_id) === String(payment_method_id))
    ?.payment_method ?? String(payment_method ?? '');

/** Where the app sends the guest to pay: a web page, a bank's form or a UPI app. */
const redirectFor = (method: string, origin: string, id: string, sent: Sent) => {
  const form = {
    actionUrl: `${origin}/gateway/${id}/bank`,
    content: { MID: 'GRUBVELLA 01', ORDER_ID: id, NOTE: 'a & b' },
  };
  // Only wallets open this page. For other methods, it is where the gateway would report the outcome.
  const callBackUrl = `${origin}/gateway/${id}/wallet`;
  if (method === 'BALANCE') return { callBackUrl };
  if (sent.pspApp === undefined) return { callBackUrl, bankForm: { redirectForm: form } };
  return {
    callBackUrl,
    deepLinkInfo: { deepLink: `upi://pay?pa=grubvella@bank&tr=${id}&app=${encodeURIComponent(String(sent.pspApp))}` },
  };
};

const checkCard = ({ card_number }: Sent) => {
  if (card_number === '4000000000000002')
    throw new Refusal('Your bank has declined this card', 200, undefined, {
      paytm_error_code: '0001',
      paytm_error_status: 'F',
    });
};

/** Refuses to use a cart's transaction for another cart. */
const checkCart = ({ id, things }: Transaction, { cartId }: Ids) => {
  if (cartId !== undefined && String(things[0]?.id) !== cartId)
    throw new WrongRequest(`Transaction ${id} is not for cart ${cartId}`);
};

const processRoute = (key: EndpointKey, body: Shape): Route =>
  route(
    key,
    (world, { ids, body: given, origin }) => {
      const sent = given as Sent;
      const transaction = transactionWith(world, sent.payment_transaction_id ?? sent.paytm_transaction_id);
      checkCart(transaction, ids);
      checkCard(sent);
      transaction.method = methodKey(world, sent);
      if (typeof sent.payer_account === 'string') saveUpiId(world, sent.payer_account);
      return { process_transaction: { body: redirectFor(transaction.method, origin, transaction.id, sent) } };
    },
    { body: { ...methodFields, osType: 'text?', ...body }, isForGuest: true },
  );

const statusRoute = (key: EndpointKey, body: Shape): Route =>
  route(
    key,
    (world, { body: given }) => {
      const sent = given as Sent;
      const transaction = transactionWith(
        world,
        sent.payment_transaction_id ?? sent.paytm_transaction_id ?? sent.paytm_order_id,
      );
      const STATUS = nextGatewayStatus(transaction, world.state.payments.manners.pending);
      const TXNAMOUNT = amountOf(world, transaction).toFixed(2);
      return { transaction_status: { STATUS, TXNAMOUNT, ORDERID: transaction.cart_token } };
    },
    { body, isForGuest: true },
  );

const orderIds = { order_ids: 'list' } as const;
const transactionId = { payment_transaction_id: 'text' } as const;
const passTransaction = { paytm_transaction_id: 'text' } as const;
const passOrder = { paytm_order_id: 'text' } as const;
const tierFields = {
  club_membership_tier_id: 'number',
  club_membership_id: 'number',
  club_membership_price: 'number|text',
  outlet_id: 'number',
} as const;
const initFields = { ...cartFields, ...methodId };

export const gatewayRoutes: Route[] = [
  initRoute('cart', 'init_paytm_transaction', initFields),
  initRoute('table', 'init_paytm_transaction_for_dine_in_table_orders_payment', { ...initFields, ...orderIds }),
  initRoute('bill', 'init_paytm_transaction_for_bill_payment', { ...initFields, ...billFields }),
  initRoute('club', 'init_paytm_transaction_for_clubmembership', tierFields),
  initRoute('voucher', 'init_paytm_transaction_for_membership', { membership_id: 'number', payment_method: 'text?' }),

  modesRoute('fetch_paytm_payment_options', {}),
  modesRoute('fetch_paytm_payment_options_for_dine_in_table_orders_payment', orderIds),
  modesRoute('fetch_paytm_payment_options_for_bill_payment', billFields),
  modesRoute('fetch_paytm_payment_options_for_club_membership', {}),
  modesRoute('fetch_paytm_payment_options_for_membership', { paytm_order_id: 'null' }),

  banksRoute('fetch_paytm_bank_list', {}),
  banksRoute('fetch_paytm_bank_list_for_dine_in_table_orders_payment', orderIds),
  banksRoute('fetch_paytm_bank_list_for_bill_payment', billFields),
  banksRoute('fetch_paytm_bank_list_for_club_membership', {}),

  processRoute('process_paytm_transaction', { ...cartFields, ...transactionId }),
  processRoute('process_paytm_transaction_for_dine_in_table_orders_payment', {
    ...cartFields,
    ...transactionId,
    ...orderIds,
  }),
  processRoute('process_paytm_transaction_for_bill_payment', { ...cartFields, ...transactionId }),
  processRoute('process_paytm_transaction_for_club_membership', passTransaction),
  processRoute('process_paytm_transaction_for_membership', { ...passTransaction, ...passOrder }),

  statusRoute('fetch_paytm_transaction_status', transactionId),
  statusRoute('fetch_paytm_transaction_status_for_dine_in_table_orders_payment', { ...transactionId, ...orderIds }),
  statusRoute('fetch_paytm_transaction_status_for_bill_payment', transactionId),
  statusRoute('fetch_paytm_transaction_status_for_club_membership', passTransaction),
  statusRoute('fetch_paytm_transaction_status_for_membership', { paytm_transaction_id: 'text?', ...passOrder }),
];
