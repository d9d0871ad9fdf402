import type { ServerId } from '../../src/constants/records/values.ts';
import type { EndpointKey } from '../endpointPaths.ts';
import { cartAt } from '../carts/carts.ts';
import { Refusal, type Route, route, WrongRequest } from '../route.ts';
import type { Shape } from '../shapes.ts';
import type { World } from '../worlds.ts';
import { billWith, openBill, sentBill } from './bills.ts';
import { saveUpiId } from './savedMeans.ts';
import { amountOf, openTransaction, statusOf, type Transaction, transactionWith } from './transactions.ts';
import type { Thing } from './things.ts';

// One gateway, asked under an address of its own for everything that can be paid for.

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
  /** Only where a cart is paid for. */
  cartId?: string;
}

/** What a request is about. */
export const thingsIn = {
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
type Flow = keyof typeof thingsIn;

/** What a reply about a bill says besides. */
export const billAmong = (world: World, things: Thing[]) => {
  const bill = things.find(({ kind }) => kind === 'bill');
  return bill && { customer_bill_payment_details: sentBill(billWith(world, bill.id)) };
};

const initiate = (flow: Flow, key: EndpointKey, body: Shape): Route =>
  route(
    key,
    (world, { ids, body: sent }) => {
      const things = thingsIn[flow](world, ids as Ids, sent as Sent);
      const { id, cart_token } = openTransaction(world, things);
      return { paytm_transaction: { id, cart_token }, ...billAmong(world, things) };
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

/** What the gateway has switched on. Each mode can be switched off by the restaurant's own record. */
const listModes = (key: EndpointKey, body: Shape): Route =>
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

const listBanks = (key: EndpointKey, body: Shape): Route =>
  route(key, () => ({ banks: { body: { nbPayOption: { payChannelOptions: banks } } } }), {
    body: { token_type: ['ACCESS'], ...body },
    isForGuest: true,
  });

const methodForm = {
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

/** Where the guest has to go to pay. */
const wayOf = (method: string, origin: string, id: string, sent: Sent) => {
  const form = {
    actionUrl: `${origin}/gateway/${id}/bank`,
    content: { MID: 'GRUBVELLA 01', ORDER_ID: id, NOTE: 'a & b' },
  };
  // Where the gateway reports to in the end. For a wallet it is the page as well.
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

/** A payment that began for one cart can't be carried out for another. */
const checkCart = ({ id, things }: Transaction, { cartId }: Ids) => {
  if (cartId !== undefined && String(things[0]?.id) !== cartId)
    throw new WrongRequest(`Transaction ${id} is not for cart ${cartId}`);
};

const process = (key: EndpointKey, body: Shape): Route =>
  route(
    key,
    (world, { ids, body: given, origin }) => {
      const sent = given as Sent;
      const transaction = transactionWith(world, sent.payment_transaction_id ?? sent.paytm_transaction_id);
      checkCart(transaction, ids);
      checkCard(sent);
      transaction.method = methodKey(world, sent);
      if (typeof sent.payer_account === 'string') saveUpiId(world, sent.payer_account);
      return { process_transaction: { body: wayOf(transaction.method, origin, transaction.id, sent) } };
    },
    { body: { ...methodForm, osType: 'text?', ...body }, isForGuest: true },
  );

const status = (key: EndpointKey, body: Shape): Route =>
  route(
    key,
    (world, { body: given }) => {
      const sent = given as Sent;
      const transaction = transactionWith(
        world,
        sent.payment_transaction_id ?? sent.paytm_transaction_id ?? sent.paytm_order_id,
      );
      const STATUS = statusOf(transaction, world.state.payments.manners.pending);
      const TXNAMOUNT = amountOf(world, transaction).toFixed(2);
      return { transaction_status: { STATUS, TXNAMOUNT, ORDERID: transaction.cart_token } };
    },
    { body, isForGuest: true },
  );

const orderIds = { order_ids: 'list' } as const;
const transactionId = { payment_transaction_id: 'text' } as const;
const passTransaction = { paytm_transaction_id: 'text' } as const;
const passOrder = { paytm_order_id: 'text' } as const;
const tier = {
  club_membership_tier_id: 'number',
  club_membership_id: 'number',
  club_membership_price: 'number|text',
  outlet_id: 'number',
} as const;
const start = { ...cartFields, ...methodId };

export const gatewayRoutes: Route[] = [
  initiate('cart', 'init_paytm_transaction', start),
  initiate('table', 'init_paytm_transaction_for_dine_in_table_orders_payment', { ...start, ...orderIds }),
  initiate('bill', 'init_paytm_transaction_for_bill_payment', { ...start, ...billFields }),
  initiate('club', 'init_paytm_transaction_for_clubmembership', tier),
  initiate('voucher', 'init_paytm_transaction_for_membership', { membership_id: 'number', payment_method: 'text?' }),

  listModes('fetch_paytm_payment_options', {}),
  listModes('fetch_paytm_payment_options_for_dine_in_table_orders_payment', orderIds),
  listModes('fetch_paytm_payment_options_for_bill_payment', billFields),
  listModes('fetch_paytm_payment_options_for_club_membership', {}),
  listModes('fetch_paytm_payment_options_for_membership', { paytm_order_id: 'null' }),

  listBanks('fetch_paytm_bank_list', {}),
  listBanks('fetch_paytm_bank_list_for_dine_in_table_orders_payment', orderIds),
  listBanks('fetch_paytm_bank_list_for_bill_payment', billFields),
  listBanks('fetch_paytm_bank_list_for_club_membership', {}),

  process('process_paytm_transaction', { ...cartFields, ...transactionId }),
  process('process_paytm_transaction_for_dine_in_table_orders_payment', {
    ...cartFields,
    ...transactionId,
    ...orderIds,
  }),
  process('process_paytm_transaction_for_bill_payment', { ...cartFields, ...transactionId }),
  process('process_paytm_transaction_for_club_membership', passTransaction),
  process('process_paytm_transaction_for_membership', { ...passTransaction, ...passOrder }),

  status('fetch_paytm_transaction_status', transactionId),
  status('fetch_paytm_transaction_status_for_dine_in_table_orders_payment', { ...transactionId, ...orderIds }),
  status('fetch_paytm_transaction_status_for_bill_payment', transactionId),
  status('fetch_paytm_transaction_status_for_club_membership', passTransaction),
  status('fetch_paytm_transaction_status_for_membership', { paytm_transaction_id: 'text?', ...passOrder }),
];
