import { isSameId } from '../../src/constants/serverValues.ts';
import { orderWith, riderPlace, sentOrder, type StoredOrder } from '../orders/orders.ts';
import { sessionDetails, settleSession } from '../orders/sessions.ts';
import { isLive } from '../orders/steps.ts';
import { tabNames } from '../restaurant/outlets.ts';
import { translated } from '../restaurant/texts.ts';
import { Refusal, route } from '../route.ts';

/** The order as the app gets it, with the name of its ordering mode in the guest's language. */
const inLanguage = (order: StoredOrder, language: string) =>
  translated(sentOrder(order), Object.values(tabNames), language);

export const orderRoutes = [
  route(
    'fetch_user_live_orders',
    ({ state }, { query, language }) => {
      const modes = query.ordering_mode_ids.map(String);
      const isWanted = (id: unknown) => modes.includes(String(id));
      return {
        order: state.guest.orders
          .filter((order) => isLive(order) && isWanted(order.ordering_mode?.id))
          .map((order) => inLanguage(order, language)),
      };
    },
    { query: { ordering_mode_ids: 'list' }, needsLogin: true },
  ),
  route(
    'fetch_user_past_orders',
    ({ state }, { query: { per_page, page }, origin, language }) => {
      const { orders } = state.guest;
      const last_page = Math.max(1, Math.ceil(orders.length / per_page));
      const next = `${origin}/api/v2_1/${language}/restaurants/1/customer/past/orders?per_page=${per_page}&page=${page + 1}`;
      const data = orders.slice((page - 1) * per_page, page * per_page).map((order) => inLanguage(order, language));
      return { order: { data, last_page, next_page_url: page < last_page ? next : null } };
    },
    { query: { per_page: 'number', page: 'number' }, needsLogin: true },
  ),
  route(
    'fetch_order_detail_by_order_id',
    (world, { ids, language }) => {
      const order = orderWith(world, ids.orderId);
      return {
        order: inLanguage(order, language),
        outlet_settings: world.state.outlets[String(order.outlet_id)]?.settings,
        restaurant_settings: world.state.restaurant,
        location: riderPlace(order) ?? {},
      };
    },
    { needsLogin: true },
  ),
  route(
    'create_feedback',
    (world, { ids, body: { order_id, outlet_id, customer_id: _, ...feedback } }) => {
      const order = orderWith(world, ids.orderId);
      if (![ids.outletId, outlet_id].every((id) => isSameId(id, order.outlet_id)))
        throw new Refusal(`Order ${order_id} was not placed at this outlet`, 404);
      if (order.feedback) throw new Refusal('You have rated this order already');
      order.feedback = feedback;
    },
    {
      body: {
        order_id: 'number|text',
        customer_id: 'number|text',
        outlet_id: 'number|text',
        comment: 'text',
        star: 'number',
        delivery_comment: 'text',
        delivery_star: 'number',
      },
      needsLogin: true,
    },
  ),

  route(
    'fetch_dine_in_orders',
    (world, { query: { session_id, page, per_page } }) => ({
      session_details: sessionDetails(world, { sessionId: session_id, page, per_page }) ?? null,
    }),
    { query: { session_id: 'text', per_page: 'number', page: 'number', outlet_id: 'number' }, needsLogin: true },
  ),
  route(
    'acknowledgement_for_dine_in_orders_bill_printed_status',
    (world, { body }) => settleSession(world, body.table_id, body.session_id),
    { body: { table_id: 'number', session_id: 'number|null' }, needsLogin: true },
  ),
];
