import { Refusal, route } from '../route.ts';

export const orderRoutes = [
  route('fetch_user_live_orders', ({ state }) => ({ order: state.guest.liveOrders }), { isForGuest: true }),
  route(
    'fetch_user_past_orders',
    ({ state }, { query: { per_page, page }, origin, language }) => {
      const orders = state.guest.pastOrders;
      const last_page = Math.max(1, Math.ceil(orders.length / per_page));
      const next = `${origin}/api/v2_1/${language}/restaurants/1/customer/past/orders?per_page=${per_page}&page=${page + 1}`;
      const data = orders.slice((page - 1) * per_page, page * per_page);
      return { order: { data, last_page, next_page_url: page < last_page ? next : null } };
    },
    { query: { per_page: 'number', page: 'number' }, isForGuest: true },
  ),
  route(
    'fetch_order_detail_by_order_id',
    ({ state }, { ids }) => {
      const orders = [...state.guest.liveOrders, ...state.guest.pastOrders];
      const order = orders.find(({ order_id }) => String(order_id) === ids.orderId);
      if (!order) throw new Refusal(`There is no order ${ids.orderId}`, 404);
      const outlet_settings = state.outlets[String(order.outlet_id)]?.settings;
      return { order, outlet_settings, restaurant_settings: state.restaurant, location: null };
    },
    { isForGuest: true },
  ),
];
