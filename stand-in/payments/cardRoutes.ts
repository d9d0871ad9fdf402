import { isSameId } from '../../src/constants/serverValues.ts';
import type { EndpointKey } from '../endpointPaths.ts';
import { Refusal, type Route, route } from '../route.ts';
import type { Shape } from '../shapes.ts';
import type { World } from '../worlds.ts';
import {
  billDetailsOf,
  billFields,
  cartFields,
  declinedCard,
  type Flow,
  purchasesIn,
  tableFields,
} from './paymentRequests.ts';
import type { Purchase } from './purchases.ts';
import { saveCard } from './savedMethods.ts';
import { openTransaction, pay } from './transactions.ts';

// The second gateway. It charges new and saved cards for carts, tables and bills.

/** The bank asks guests to confirm payments with these cards. */
const cardsToConfirm = ['4000000000003220', 'pm_4000000000003220', 'pm_mastercard'];

const chargeCard = (world: World, purchases: Purchase[], card: string, origin: string) => {
  if (card === declinedCard)
    throw new Refusal('Your bank has declined this card', 200, { stripe_error_code: 'card_declined' });
  const transaction = openTransaction(world, purchases, 'CREDIT_CARD/DEBIT_CARD');
  const page = `${origin}/gateway/${transaction.id}`;
  if (cardsToConfirm.includes(card))
    return { next_action: { redirect_to_url: { url: `${page}/card` } }, charges: { data: [] } };
  pay(world, transaction);
  return { charges: { data: [{ receipt_url: `${page}/receipt` }] } };
};

const sharedFields: Shape = { payment_method_id: 'number', ...cartFields };

const cardRoute = (flow: Flow, key: EndpointKey, fields: Shape): Route =>
  route(
    key,
    (world, request) => {
      const { card_number, stripe_payment_method_id } = request.body;
      const purchases = purchasesIn[flow](world, request);
      const card = String(stripe_payment_method_id ?? card_number);
      const paymentInstanceResponse = chargeCard(world, purchases, card, request.origin);
      if (typeof card_number === 'string') saveCard(world, card_number);
      return { paymentInstanceResponse, ...billDetailsOf(world, purchases) };
    },
    { body: { ...sharedFields, ...fields }, needsLogin: true },
  );

const newCard = { card_number: /^\d{12,19}$/, expiry_month: 'text', expiry_year: 'text', cvc: /^\d{3,4}$/ } as const;
const savedCard = { stripe_payment_method_id: 'text' } as const;

export const cardRoutes: Route[] = [
  cardRoute('cart', 'stripe_fresh_payment', newCard),
  cardRoute('table', 'stripe_fresh_payment_for_dine_in_table_orders_payment', { ...newCard, ...tableFields }),
  cardRoute('bill', 'stripe_fresh_payment_for_bill_payment', { ...newCard, ...billFields }),
  cardRoute('cart', 'stripe_pay_with_saved_payment_card', savedCard),
  cardRoute('table', 'stripe_pay_with_saved_payment_card_for_dine_in_table_orders_payment', {
    ...savedCard,
    ...tableFields,
  }),
  cardRoute('bill', 'stripe_pay_with_saved_payment_card_for_bill_payment', { ...savedCard, ...billFields }),

  route('fetch_stripe_saved_payment_cards', ({ state }) => ({ stripe_cards: state.guest.savedMethods.cards }), {
    needsLogin: true,
  }),
  route(
    'stripe_delete_saved_payment_card',
    ({ state: { guest } }, { ids }) => {
      guest.savedMethods.cards = guest.savedMethods.cards.filter(({ id }) => !isSameId(id, ids.cardId));
    },
    { needsLogin: true },
  ),
];
