import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import type { EndpointKey } from '../endpointPaths.ts';
import { Refusal, type Route, route, WrongRequest } from '../route.ts';
import type { Shape } from '../shapes.ts';
import type { World } from '../worlds.ts';
import {
  billDetailsOf,
  billFields,
  cartFields,
  declinedCard,
  type Flow,
  type PaymentRequest,
  purchasesIn,
  tableFields,
} from './paymentRequests.ts';
import { saveUpiId } from './savedMethods.ts';
import { amountOf, nextGatewayStatus, openTransaction, type Transaction, transactionWith } from './transactions.ts';

// The main gateway. It has separate endpoints for carts, tables, bills, club memberships and voucher passes.

const initRoute = (flow: Flow, key: EndpointKey, fields: Shape): Route =>
  route(
    key,
    (world, request) => {
      const purchases = purchasesIn[flow](world, request);
      const { id, cart_token } = openTransaction(world, purchases);
      return { paytm_transaction: { id, cart_token }, ...billDetailsOf(world, purchases) };
    },
    { body: fields, needsLogin: true },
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
const modesRoute = (key: EndpointKey, fields: Shape): Route =>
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
    { body: { token_type: ['ACCESS'], ...fields }, needsLogin: true },
  );

const banksRoute = (key: EndpointKey, fields: Shape): Route =>
  route(key, () => ({ banks: { body: { nbPayOption: { payChannelOptions: banks } } } }), {
    body: { token_type: ['ACCESS'], ...fields },
    needsLogin: true,
  });

/** What the app sends about the guest's payment method. Each method only needs some of it. */
const methodFields: Shape = {
  payment_method_id: 'number|null?',
  payment_method: 'text?',
  payer_account: 'text?',
  channel_code: 'text?',
  pspApp: 'text?',
  osType: 'text?',
  card_number: 'text?',
  cvv: 'text?',
  expiry_date: 'text?',
};

type Body = PaymentRequest['body'];

const methodKey = ({ state }: World, { payment_method_id, payment_method }: Body) =>
  state.paymentMethods.find((method) => isSameId(method.payment_method_id, payment_method_id as ServerId | undefined))
    ?.payment_method ?? String(payment_method ?? '');

/** The app's name for the transaction's id depends on what the guest pays for. */
const transactionIn = (world: World, body: Body) =>
  transactionWith(world, body.payment_transaction_id ?? body.paytm_transaction_id ?? body.paytm_order_id);

/** Where the app sends the guest to pay: a web page, a bank's form or a UPI app. */
const redirectFor = (method: string, origin: string, id: string, { pspApp }: Body) => {
  // Only wallets open this page. For other methods, it is where the gateway would report the outcome.
  const callBackUrl = `${origin}/gateway/${id}/wallet`;
  if (method === 'BALANCE') return { callBackUrl };
  if (pspApp !== undefined) {
    const deepLink = `upi://pay?pa=grubvella@bank&tr=${id}&app=${encodeURIComponent(String(pspApp))}`;
    return { callBackUrl, deepLinkInfo: { deepLink } };
  }
  const content = { MID: 'GRUBVELLA 01', ORDER_ID: id, NOTE: 'a & b' };
  return { callBackUrl, bankForm: { redirectForm: { actionUrl: `${origin}/gateway/${id}/bank`, content } } };
};

const checkCard = ({ card_number }: Body) => {
  if (card_number === declinedCard)
    throw new Refusal('Your bank has declined this card', 200, { paytm_error_code: '0001', paytm_error_status: 'F' });
};

/** Refuses to use a cart's transaction for another cart. */
const checkCart = ({ id, purchases }: Transaction, { ids: { cartId } }: PaymentRequest) => {
  if (cartId !== undefined && !isSameId(purchases[0]?.id, cartId))
    throw new WrongRequest(`Transaction ${id} is not for cart ${cartId}`);
};

const processRoute = (key: EndpointKey, fields: Shape): Route =>
  route(
    key,
    (world, request) => {
      const { body, origin } = request;
      const transaction = transactionIn(world, body);
      checkCart(transaction, request);
      checkCard(body);
      transaction.method = methodKey(world, body);
      if (typeof body.payer_account === 'string') saveUpiId(world, body.payer_account);
      return { process_transaction: { body: redirectFor(transaction.method, origin, transaction.id, body) } };
    },
    { body: { ...methodFields, ...fields }, needsLogin: true },
  );

const statusRoute = (key: EndpointKey, fields: Shape): Route =>
  route(
    key,
    (world, { body }) => {
      const transaction = transactionIn(world, body);
      const STATUS = nextGatewayStatus(transaction, world.state.payments.confirmAfter.gateway);
      const TXNAMOUNT = amountOf(world, transaction).toFixed(2);
      return { transaction_status: { STATUS, TXNAMOUNT, ORDERID: transaction.cart_token } };
    },
    { body: fields, needsLogin: true },
  );

const transactionId = { payment_transaction_id: 'text' } as const;
const passTransaction = { paytm_transaction_id: 'text' } as const;
const passOrder = { paytm_order_id: 'text' } as const;
const tierFields = {
  club_membership_tier_id: 'number',
  club_membership_id: 'number',
  club_membership_price: 'number|text',
  outlet_id: 'number',
} as const;
const initFields = { ...cartFields, payment_method_id: 'number|null?' } as const;

export const gatewayRoutes: Route[] = [
  initRoute('cart', 'init_paytm_transaction', initFields),
  initRoute('table', 'init_paytm_transaction_for_dine_in_table_orders_payment', { ...initFields, ...tableFields }),
  initRoute('bill', 'init_paytm_transaction_for_bill_payment', { ...initFields, ...billFields }),
  initRoute('club', 'init_paytm_transaction_for_clubmembership', tierFields),
  initRoute('voucher', 'init_paytm_transaction_for_membership', { membership_id: 'number', payment_method: 'text?' }),

  modesRoute('fetch_paytm_payment_options', {}),
  modesRoute('fetch_paytm_payment_options_for_dine_in_table_orders_payment', tableFields),
  modesRoute('fetch_paytm_payment_options_for_bill_payment', billFields),
  modesRoute('fetch_paytm_payment_options_for_club_membership', {}),
  modesRoute('fetch_paytm_payment_options_for_membership', { paytm_order_id: 'null' }),

  banksRoute('fetch_paytm_bank_list', {}),
  banksRoute('fetch_paytm_bank_list_for_dine_in_table_orders_payment', tableFields),
  banksRoute('fetch_paytm_bank_list_for_bill_payment', billFields),
  banksRoute('fetch_paytm_bank_list_for_club_membership', {}),

  processRoute('process_paytm_transaction', { ...cartFields, ...transactionId }),
  processRoute('process_paytm_transaction_for_dine_in_table_orders_payment', {
    ...cartFields,
    ...transactionId,
    ...tableFields,
  }),
  processRoute('process_paytm_transaction_for_bill_payment', { ...cartFields, ...transactionId }),
  processRoute('process_paytm_transaction_for_club_membership', passTransaction),
  processRoute('process_paytm_transaction_for_membership', { ...passTransaction, ...passOrder }),

  statusRoute('fetch_paytm_transaction_status', transactionId),
  statusRoute('fetch_paytm_transaction_status_for_dine_in_table_orders_payment', { ...transactionId, ...tableFields }),
  statusRoute('fetch_paytm_transaction_status_for_bill_payment', transactionId),
  statusRoute('fetch_paytm_transaction_status_for_club_membership', passTransaction),
  statusRoute('fetch_paytm_transaction_status_for_membership', { paytm_transaction_id: 'text?', ...passOrder }),
];
