import { AxiosError } from 'axios';
import { AppHttpClient } from '@/api/client';
import { type Answer, simulateServer } from '@/api/server.fixture';
import type { OrderRecord } from '@/constants/records/order';
import type { Outlet, RestaurantOrderingMode } from '@/constants/records/outlet';
import { createOrder } from '@/features/payments/actions/createOrder';
import { systemAlert } from '@/platform/systemAlert';
import { navigationRef } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setInProcessCartId, setSpecialInstruction } from '@/store/setters/cart';
import { toggleLoginModal, toggleOrderRateModal } from '@/store/setters/modals';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import { store } from '@/store/store';
import { accepted, handedOver, orderAt, pickedUp } from '../rules/orders.fixture';
import { removeEndedOrder } from './endedOrders';
import { fetchActiveOrders } from './fetchActiveOrders';
import { fetchPastOrders } from './fetchPastOrders';
import { fetchPlacedOrderById } from './fetchPlacedOrderById';
import { getOrderIdToRate } from './getOrderIdToRate';
import { getRiderPath, previousRiderLocation } from './getRiderPath';
import { onOrderPlaced } from './onOrderPlaced';
import { openOrder } from './openOrder';
import { addOrderIdInteractedForRating } from './orderIdsToBeRated';
import { sendFeedBack } from './sendFeedBack';
import { nothingToRate, rateOrder, setOrderIdToBeRated } from './setOrderIdToBeRated';

const { dispatch } = store;
const orders = () => store.getState().orderState;
const idsOf = (list: OrderRecord[]) => list.map(({ order_id }) => order_id);
const logIn = (authToken: string | null) =>
  dispatch(
    actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', {
      authToken,
      userData: authToken ? { id: 5, name: 'Mira' } : null,
      isclubMembership: false,
      membership: false,
    } as never),
  );

const cancelled = `${accepted} restaurant_cancelled`;
const order = (id: number, steps = accepted, more: Partial<OrderRecord> = {}) =>
  orderAt(steps, 'delivery', { order_id: id, ...more });
const live = (...list: OrderRecord[]) => ({ order: list });
const page = (list: OrderRecord[], last_page = 1, next_page_url: string | null = null) => ({
  order: { data: list, last_page, next_page_url },
});

const goToOutlet = (modes: Partial<Record<RestaurantOrderingMode, number>>) => {
  const ordering_modes = Object.entries(modes).map(([restaurant_ordering_mode, restaurant_ordering_mode_id]) => ({
    restaurant_ordering_mode,
    restaurant_ordering_mode_id,
  }));
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', { outlet_id: 2, name: 'Lakeside', ordering_modes } as Outlet));
};

let server: ReturnType<typeof simulateServer>;
beforeEach(() => {
  // Half an hour after the timestamps of the test orders.
  jest.useFakeTimers({ now: Date.parse('2027-03-05T08:00:00.000Z') });
  server = simulateServer({ '': 'held' });
  logIn('guest');
  goToOutlet({ delivery: 1 });
  dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', []));
  dispatch(actionDispatcher('RESET_ORDERS_FETCH_PAGE_NUMBER'));
  dispatch(actionDispatcher('UPDATED_ORDERS_FOR_RATINGS', []));
  dispatch(actionDispatcher('UPDATE_ENDED_ORDERS', []));
  dispatch(setOrderIdToBeRated(nothingToRate));
});

test('one request loads the live orders of all modes except fine dining', async () => {
  goToOutlet({ delivery: 1, takeaway: 2, fine_dine: 3, qsr: 4, self_serve: 5 });
  void dispatch(fetchActiveOrders());
  const request = await server.next();
  expect(request.params).toEqual({ ordering_mode_ids: [1, 2, 4, 5] });
  await request.answer(live(orderAt(accepted, 'qsr', { ordering_mode: { id: 4, tab: 'dine_in', type: 'qsr' } })));

  // A live order's mode is still requested after the guest has switched to an outlet without it.
  goToOutlet({ takeaway: 2 });
  void dispatch(fetchActiveOrders());
  expect((await server.next()).params).toEqual({ ordering_mode_ids: [2, 4] });
});

test('an order placed while live orders are loading is kept', async () => {
  const place = (id: number) =>
    dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', [order(id), ...orders().activeOrderDetails]));
  void dispatch(fetchActiveOrders());
  place(1);
  await server.answerNext(live(order(7)));
  expect(idsOf(orders().activeOrderDetails)).toEqual([1, 7]);

  void dispatch(fetchActiveOrders());
  place(2);
  await server.answerNext(500);
  expect([idsOf(orders().activeOrderDetails), orders().isLoadingActiveOrders]).toEqual([[2, 1, 7], false]);
});

test('loading the live orders does not end the loading state of a new order', async () => {
  dispatch(actionDispatcher('SET_CART_ID', 81));
  const placed = dispatch(createOrder({ paymentMethodId: 1 }));
  await jest.advanceTimersByTimeAsync(0);
  const creation = await server.next();
  void dispatch(fetchActiveOrders());
  await server.answerNext(live(order(7)));
  expect(selectIsOrderDetailLoading(store.getState())).toBe(true);
  await creation.answer({ order: order(8) });
  await placed;
  expect(selectIsOrderDetailLoading(store.getState())).toBe(false);
});

test('an order that is no longer listed stays live until the server says how it ended', async () => {
  dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', [order(1), order(2), order(3)]));
  const reload = async (...ends: Answer[]) => {
    void dispatch(fetchActiveOrders());
    await server.answerNext(live(order(1)));
    for (const end of ends) await server.answerNext(end);
    return [idsOf(orders().activeOrderDetails), idsOf(orders().endedOrders)];
  };
  expect(await reload('offline', { order: order(3, cancelled) })).toEqual([[1, 2], [3]]);
  expect(await reload({ order: order(2, handedOver) })).toEqual([[1], [3, 2]]);
  expect(await reload()).toEqual([[1], [3, 2]]);
});

test('an ended order does not return to home, even if the server still lists it as live', async () => {
  dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', [order(1), order(2)]));
  const reload = async (answer: Answer, ...ends: Answer[]) => {
    void dispatch(fetchActiveOrders());
    await server.answerNext(answer);
    for (const end of ends) await server.answerNext(end);
    return [idsOf(orders().activeOrderDetails), idsOf(orders().endedOrders), await server.waiting()];
  };
  const listed = live(order(1), order(2, handedOver));
  expect(await reload(listed, { order: order(2, handedOver) })).toEqual([[1], [2], 0]);
  expect(await reload(listed)).toEqual([[1], [2], 0]);
  dispatch(removeEndedOrder(2));
  expect(await reload(listed)).toEqual([[1], [], 0]);
  // The server may omit an empty list.
  expect(await reload({}, { order: order(1, cancelled) })).toEqual([[], [1], 0]);
});

test('a new order stays live even if the server does not list it yet', async () => {
  dispatch(actionDispatcher('UPDATE_ACTIVE_ORDER_LIST', [order(1)]));
  const reload = async (time: string) => {
    jest.setSystemTime(Date.parse(time));
    void dispatch(fetchActiveOrders());
    await server.answerNext(live());
    await server.answerNext({ order: order(1) });
    return idsOf(orders().activeOrderDetails);
  };
  expect([await reload('2027-03-05T07:30:05Z'), await reload('2027-03-05T08:00:00Z')]).toEqual([[1], []]);
});

test('the cart is cleared once it has become an order', async () => {
  dispatch(setInProcessCartId(81));
  dispatch(setSpecialInstruction('No onions'));
  void dispatch(fetchActiveOrders());
  await server.answerNext(live(order(1, accepted, { cart_id: '80' })));
  expect(store.getState().cartState.specialInstructions).toBe('No onions');
  void dispatch(fetchActiveOrders());
  await server.answerNext(live(order(2, accepted, { cart_id: '81' })));
  expect(store.getState().cartState).toMatchObject({ specialInstructions: '', inProcessCartId: null });
});

test('an order that ends does not replace the one that the guest is rating', async () => {
  const target = order(1, handedOver);
  dispatch(rateOrder(target));
  dispatch(fetchPlacedOrderById(2)).catch(() => {});
  await server.answerNext({ order: order(2, handedOver) });
  expect(orders()).toMatchObject({ orderWillBeRated: target, endedOrders: [{ order_id: 2 }], activeOrderDetails: [] });
  dispatch(toggleOrderRateModal(false));
});

test('a page of past orders that failed to load is requested again', async () => {
  const first = [dispatch(fetchPastOrders()), dispatch(fetchPastOrders())];
  await server.answerNext({ success: false });
  expect([await Promise.all(first), await server.waiting()]).toEqual([[false, false], 0]);
  void dispatch(fetchPastOrders());
  await server.answerNext(page([order(3), order(2)], 2));

  const lost = dispatch(fetchPastOrders());
  await server.answerNext({ success: false });
  expect([await lost, idsOf(orders().ordersList)]).toEqual([false, [3, 2]]);

  // A new order has moved the last order of the first page to the second page.
  void dispatch(fetchPastOrders());
  const second = await server.next();
  expect(second.params).toEqual({ per_page: 10, page: 2 });
  await second.answer(page([order(2), order(1)], 2));
  expect(idsOf(orders().ordersList)).toEqual([3, 2, 1]);

  void dispatch(fetchPastOrders());
  expect(await server.waiting()).toBe(0);
});

test('the outlet of the latest order is only stored for self-serve orders', async () => {
  const outletAfter = async (type: RestaurantOrderingMode) => {
    await dispatch(onOrderPlaced(orderAt(accepted, type, { outlet_id: 2 })));
    return store.getState().applicationState.isHasSelfServeOrder;
  };
  expect([await outletAfter('self_serve'), await outletAfter('takeaway')]).toEqual([
    { isHasOredrs: true, outletId: 2 },
    null,
  ]);
});

test('orders disappear when the guest logs out', async () => {
  void dispatch(fetchPastOrders());
  await server.answerNext(page([order(1)], 2));
  void dispatch(fetchPastOrders());
  dispatch(actionDispatcher('PLACED_ORDER_DETAIL_SUCCESS', order(1)));
  dispatch(actionDispatcher('LOGOUT_COMPLETE'));
  expect(orders()).toMatchObject({ ordersList: [], orderDetail: null });
  logIn('another');
  await server.answerNext(page([order(2)], 2));
  expect(orders().ordersList).toEqual([]);

  dispatch(fetchPlacedOrderById(3)).catch(() => {});
  logIn(null);
  await server.answerNext({ order: order(3) });
  expect(orders()).toMatchObject({ activeOrderDetails: [], orderDetail: null, isOrderDetailLoading: false });
});

test.each([
  ['loads first', { order: order(1) }],
  ['no longer exists', 404],
])('if the guest presses two orders, only the second one opens, even if the first one %s', async (_, first) => {
  const show = jest.spyOn(systemAlert, 'show').mockClear().mockReturnValue(undefined);
  const navigate = jest.spyOn(navigationRef, 'navigate').mockClear().mockReturnValue(undefined);
  void dispatch(openOrder(order(1)));
  void dispatch(openOrder(order(2, handedOver)));
  await server.answerNext(first);
  expect([show.mock.calls, navigate.mock.calls]).toEqual([[], []]);
  await server.answerNext({ order: order(2, handedOver) });
  expect([navigate.mock.calls.length, orders().orderDetail?.order_id]).toEqual([1, 2]);
});

const rated = { feedback: { star: 5 } };
test('home asks for a rating of the newest unrated order, unless the guest has called about it', async () => {
  const found = async (...pages: ReturnType<typeof page>[]) => {
    void dispatch(getOrderIdToRate());
    for (const answer of pages) await server.answerNext(answer);
    return idsOf(orders().endedOrders);
  };
  const next = 'https://server/api/orders?page=2';
  const first = page([order(9, cancelled), order(8, handedOver, rated)], 2, next);
  expect(await found(first, page([order(7, handedOver), order(6, handedOver)], 2))).toEqual([9, 7]);

  dispatch(addOrderIdInteractedForRating({ orderId: 7 }));
  expect(await found(page([order(7, handedOver), order(6, handedOver)]))).toEqual([9]);
  expect(orders().orderIdsWillBeRated).toEqual([7]);
  await found(page([order(7, handedOver, rated)]));
  expect(orders().orderIdsWillBeRated).toEqual([]);
});

test('a cancelled order is shown even if a newer one is still live', async () => {
  void dispatch(getOrderIdToRate());
  await server.answerNext(page([order(3), order(2, cancelled), order(1, handedOver)]));
  expect(idsOf(orders().endedOrders)).toEqual([2]);
});

test.each([
  ['is dropped if the order was rated on another phone', 'Already rated', {}, null],
  ['can be corrected if the comment was too long', 'Too long', { errors: { comment: ['Too long'] } }, 4],
])('a refused rating %s', async (_, message, errors, orderIdToRate) => {
  const show = jest.spyOn(systemAlert, 'show').mockImplementation(() => undefined);
  dispatch(rateOrder(order(4, handedOver)));
  void dispatch(sendFeedBack({ star: 4, comment: '', delivery_star: 5, delivery_comment: '' }));
  await server.answerNext({ success: false, message: 'Already rated', ...errors });
  expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ message }));
  show.mock.lastCall?.[0].buttons[0]?.onPress?.();
  expect(orders()).toMatchObject({ orderIdToRate });
});

test.each([
  ['opens the login if the guest is logged out', false],
  ['stays open if the guest is still logged in', true],
])('after status 401 the rating sheet %s', async (_, isLoggedIn) => {
  const show = jest.spyOn(systemAlert, 'show').mockReset();
  AppHttpClient.defaults.adapter = async (config) => {
    const isKnown = isLoggedIn && !config.url?.endsWith('feedback');
    const data = { success: isKnown, message: 'Unauthenticated.' };
    const response = { status: isKnown ? 200 : 401, statusText: '', headers: {}, config, data };
    if (isKnown) return response;
    throw new AxiosError('Status 401', 'ERR_BAD_REQUEST', config, undefined, response);
  };
  dispatch(rateOrder(order(4, handedOver)));
  await dispatch(sendFeedBack({ star: 4, comment: '', delivery_star: 5, delivery_comment: '' }));
  show.mock.lastCall?.[0].buttons[0]?.onPress?.();
  expect(orders().orderIdToRate).toBe(isLoggedIn ? 4 : null);
  const modals = { isShowOrderRateModal: isLoggedIn, isShowLoginModal: !isLoggedIn };
  expect(store.getState().uiModalsState).toMatchObject(modals);
  dispatch(toggleOrderRateModal(false));
  dispatch(toggleLoginModal({ isVisible: false }));
});

test('a rating is sent to the outlet of the order, not to the selected one', async () => {
  const delivered = order(4, handedOver, { outlet_id: 1 });
  dispatch(rateOrder(delivered));
  const rating = { star: 4, comment: '', delivery_star: 5, delivery_comment: 'Fast' };
  void dispatch(sendFeedBack(rating));
  void dispatch(sendFeedBack(rating));
  const request = await server.next();
  expect(request.call).toMatch(/outlets\/1\/orders\/4\/feedback$/);
  expect(await server.waiting()).toBe(0);
  expect(request.body).toEqual({ order_id: 4, customer_id: 5, outlet_id: 1, ...rating });
});

test('a new route is only requested if the rider leaves the current one', async () => {
  previousRiderLocation.current = {};
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', { is_enabled_location_tracking: true } as never));
  const isRouteRequested = async (
    latitude: number,
    longitude: number,
    steps = pickedUp,
    door = { latitude: 23, longitude: 72 },
  ) => {
    const rider_location = { latitude, longitude };
    void dispatch(getRiderPath({ orderDetail: order(1, steps, { rider_location, customer_address: door }) }));
    const isOne = (await server.waiting()) === 1;
    if (isOne) await server.answerNext({ address: { routes: [] } });
    return isOne;
  };
  expect([
    await isRouteRequested(23.01, 72, accepted),
    await isRouteRequested(23.01, 72),
    await isRouteRequested(23.01, 72),
    await isRouteRequested(23.005, 72),
    await isRouteRequested(23.005, 72.001),
    await isRouteRequested(23.011, 72.001),
  ]).toEqual([false, true, false, false, true, true]);
});
