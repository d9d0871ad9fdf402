import type { EndpointKey } from '../endpointPaths.ts';
import { Refusal, type Route, route } from '../route.ts';
import type { Shape } from '../shapes.ts';
import type { World } from '../worlds.ts';
import { billDetailsOf, billFields, cartFields, thingsToPay } from './gatewayRoutes.ts';
import { saveCard } from './savedMeans.ts';
import type { Thing } from './things.ts';
import { openTransaction, pay } from './transactions.ts';

// The second gateway. It charges new and saved cards for carts, tables and bills.

type Flow = 'cart' | 'table' | 'bill';

const decline = (message: string) => new Refusal(message, 200, undefined, { stripe_error_code: 'card_declined' });

/** One of the gateway's own test cards. */
const declinedCard = '4000000000000002';
/** The bank asks guests to confirm payments with these cards. */
const cardsToConfirm = ['4000000000003220', 'pm_4000000000003220', 'pm_mastercard'];

const chargeCard = (world: World, things: Thing[], card: string, origin: string) => {
  if (card === declinedCard) throw decline('Your bank has declined this card');
  const transaction = openTransaction(world, things, 'CREDIT_CARD/DEBIT_CARD');
  const page = `${origin}/gateway/${transaction.id}`;
  if (cardsToConfirm.includes(card))
    return { next_action: { redirect_to_url: { url: `${page}/card` } }, charges: { data: [] } };
  pay(world, transaction);
  return { charges: { data: [{ receipt_url: `${page}/receipt` }] } };
};

const cardRoute = (flow: Flow, key: EndpointKey, body: Shape): Route =>
  route(
    key,
    (world, { ids, body: given, origin }) => {
      const sent = given as Record<string, unknown>;
      const card = String(sent.stripe_payment_method_id ?? sent.card_number);
      const things = thingsToPay[flow](world, ids, sent);
      const paymentInstanceResponse = chargeCard(world, things, card, origin);
      if (typeof sent.card_number === 'string') saveCard(world, sent.card_number);
      return { paymentInstanceResponse, ...billDetailsOf(world, things) };
    },
    { body: { payment_method_id: 'number', ...cartFields, ...body }, isForGuest: true },
  );

const newCard = { card_number: /^\d{12,19}$/, expiry_month: 'text', expiry_year: 'text', cvc: /^\d{3,4}$/ } as const;
const savedCard = { stripe_payment_method_id: 'text' } as const;
const orderIds = { order_ids: 'list' } as const;

export const cardRoutes: Route[] = [
  cardRoute('cart', 'stripe_fresh_payment', newCard),
  cardRoute('table', 'stripe_fresh_payment_for_dine_in_table_orders_payment', { ...newCard, ...orderIds }),
  cardRoute('bill', 'stripe_fresh_payment_for_bill_payment', { ...newCard, ...billFields }),
  cardRoute('cart', 'stripe_pay_with_saved_payment_card', savedCard),
  cardRoute('table', 'stripe_pay_with_saved_payment_card_for_dine_in_table_orders_payment', {
    ...savedCard,
    ...orderIds,
  }),
  cardRoute('bill', 'stripe_pay_with_saved_payment_card_for_bill_payment', { ...savedCard, ...billFields }),

  route('fetch_stripe_saved_payment_cards', ({ state }) => ({ stripe_cards: state.guest.means.cards }), {
    isForGuest: true,
  }),
  route(
    'stripe_delete_saved_payment_card',
    ({ state: { guest } }, { ids }) => {
      guest.means.cards = guest.means.cards.filter(({ id }) => String(id) !== ids.cardId);
    },
    { isForGuest: true },
  ),
];
