import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { playServer } from '@/api/server.fixture';
import type { OrderRecord } from '@/constants/records/order';
import { editDineInTableBookingRequest } from '@/features/dine-in/actions/tableBooking';
import { TableBookingForm } from '@/features/dine-in/components/booking/TableBookingForm';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { accepted, handedOver, orderAt } from '../rules/orders.fixture';
import { fetchActiveOrders } from './fetchActiveOrders';
import { fetchPlacedOrderById } from './fetchPlacedOrderById';
import { getOrderIdToRate } from './getOrderIdToRate';
import { showOrderRatingModal } from './showOrderRatingModal';

const { dispatch, getState } = store;
const orders = () => getState().orderState;
const order = (id: number, steps = accepted): OrderRecord => orderAt(steps, 'delivery', { order_id: id });
const tab = (key: string, orderingModeId: number, restaurantOrderingMode: string) =>
  ({ key, orderingModeId, restaurantOrderingMode }) as never;

let server: ReturnType<typeof playServer>;
beforeEach(() => {
  server = playServer({ '': 'held' });
  const login = { authToken: 'guest', userData: { id: 5, name: 'Mira' }, isclubMembership: false, membership: false };
  dispatch(actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', login as never));
  const tabs = { delivery: tab('delivery', 1, 'delivery'), dine_in: tab('dine_in', 4, 'self_serve') };
  dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', tabs));
});
afterEach(cleanup);

const detail = (steps: string) => ({ order: order(1, steps), location: {} });

test.each([
  ['an earlier state', detail(accepted)],
  ['a failure', 'offline' as const],
])('a cancelled order stays cancelled when %s arrives last', async (_, late) => {
  const asked = Promise.allSettled([dispatch(fetchPlacedOrderById(1)), dispatch(fetchPlacedOrderById(1))]);
  const [early, later] = [await server.next(), await server.next()];
  await later.answer(detail(`${accepted} restaurant_cancelled`));
  await early.answer(late);
  await asked;
  expect(orders().orderDetail?.status).toHaveProperty('restaurant_cancelled_at');
});

test('the live orders are those of the mode that the guest has gone on to', async () => {
  void dispatch(fetchActiveOrders({ selectedDeliveryConfig: 'dine_in' }));
  void dispatch(fetchActiveOrders({ selectedDeliveryConfig: 'delivery' }));
  const [table, delivery] = [await server.next(), await server.next()];
  await delivery.answer({ order: [order(3)] });
  await table.answer({ order: [] });
  expect(orders().activeOrderDetails).toMatchObject([{ order_id: 3 }]);
});

test('the search for an order to rate leaves the one alone that the guest is rating', async () => {
  dispatch(actionDispatcher('UPDATED_ORDERS_FOR_RATINGS', [7]));
  void dispatch(getOrderIdToRate());
  const search = await server.next();
  void dispatch(showOrderRatingModal());
  await server.answerNext({ order: order(7, handedOver), location: {} });
  await search.answer({ order: { data: [order(8, handedOver), order(7, handedOver)], last_page: 1 } });
  expect(orders().orderIdToRate).toBe(7);
});

const wishes = { date: '2027-04-17', time: '20:00', number_of_persons: 4, comment: '' };

test('the next change of a booking starts from the last one', async () => {
  const tableBookingStatus = { ...wishes, outlet_id: 2, status: 'approved' as const };
  dispatch(actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE', { tableBookingStatus }));
  const changed = dispatch(editDineInTableBookingRequest({ ...wishes, time: '21:00' }));
  await server.answerNext({});
  await changed;
  expect(getState().applicationState.tableBookingRequestData).toMatchObject({ time: '21:00', outlet_id: 2 });
});

test('wishes stay in the form when the booking fails, and when an earlier one is found', async () => {
  dispatch(actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE', {}));
  const Form = () => (
    <Provider store={store}>
      <TableBookingForm />
    </Provider>
  );
  render(<Form />);
  fireEvent.click(screen.getByRole('button', { name: /increase quantity/i }));
  fireEvent.click(screen.getByRole('button', { name: /^book$/i }));
  await act(async () => {});
  while (await server.waiting()) await act(() => server.answerNext('offline'));
  expect(screen.getByText(/2 persons/i)).toBeTruthy();

  const tableBookingStatus = { ...wishes, comment: 'By the window', outlet_id: 2, status: 'approved' as const };
  act(() => void dispatch(actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE', { tableBookingStatus })));
  expect(screen.getByText(/2 persons/i)).toBeTruthy();
  expect(screen.getByDisplayValue('By the window')).toBeTruthy();
});
