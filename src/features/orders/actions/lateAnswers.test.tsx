import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { simulateServer } from '@/api/server.fixture';
import type { OrderRecord } from '@/constants/records/order';
import { editDineInTableBookingRequest } from '@/features/dine-in/actions/tableBooking';
import { TableBookingForm } from '@/features/dine-in/components/booking/TableBookingForm';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { accepted, handedOver, orderAt } from '../rules/orders.fixture';
import { fetchActiveOrders } from './fetchActiveOrders';
import { rateOrder } from './setOrderIdToBeRated';
import { showOrderRatingModal } from './showOrderRatingModal';

const { dispatch, getState } = store;
const orders = () => getState().orderState;
const order = (id: number, steps = accepted): OrderRecord => orderAt(steps, 'delivery', { order_id: id });
const goToOutlet = (restaurant_ordering_mode: string, restaurant_ordering_mode_id: number) =>
  dispatch(
    actionDispatcher('SET_SELECTED_OUTLET', {
      outlet_id: restaurant_ordering_mode_id,
      ordering_modes: [{ restaurant_ordering_mode, restaurant_ordering_mode_id }],
    } as never),
  );

let server: ReturnType<typeof simulateServer>;
beforeEach(() => {
  server = simulateServer({ '': 'held' });
  const login = { authToken: 'guest', userData: { id: 5, name: 'Mira' }, isclubMembership: false, membership: false };
  dispatch(actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', login as never));
});
afterEach(cleanup);

test('a late response for the previous outlet does not replace the live orders', async () => {
  goToOutlet('self_serve', 5);
  void dispatch(fetchActiveOrders());
  goToOutlet('delivery', 1);
  void dispatch(fetchActiveOrders());
  const [counter, delivery] = [await server.next(), await server.next()];
  await delivery.answer({ order: [order(3)] });
  await counter.answer({ order: [] });
  expect(orders().activeOrderDetails).toMatchObject([{ order_id: 3 }]);
});

test('a guest who has called about an order is asked only once to rate it', async () => {
  dispatch(actionDispatcher('UPDATED_ORDERS_FOR_RATINGS', [7]));
  void dispatch(showOrderRatingModal());
  dispatch(rateOrder(order(8, handedOver)));
  await server.answerNext({ order: order(7, handedOver) });
  expect(orders().orderIdToRate).toBe(8);

  void dispatch(showOrderRatingModal());
  await server.answerNext({ order: order(7, handedOver) });
  expect(orders().orderIdToRate).toBe(7);
  void dispatch(showOrderRatingModal());
  expect(await server.waiting()).toBe(0);
});

const booking = { date: '2027-04-17', time: '20:00', number_of_persons: 4, comment: '' };

test('a changed booking keeps its outlet', async () => {
  const tableBookingStatus = { ...booking, outlet_id: 2, status: 'approved' as const };
  dispatch(actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE', { tableBookingStatus }));
  const changed = dispatch(editDineInTableBookingRequest({ ...booking, time: '21:00' }));
  await server.answerNext({});
  await changed;
  expect(getState().applicationState.tableBookingRequestData).toMatchObject({ time: '21:00', outlet_id: 2 });
});

test('the booking form keeps its input if the booking fails', async () => {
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

  const tableBookingStatus = { ...booking, comment: 'By the window', outlet_id: 2, status: 'approved' as const };
  act(() => void dispatch(actionDispatcher('GET_TABLE_BOOKING_REQUEST_STATUS_COMPLETE', { tableBookingStatus })));
  expect(screen.getByText(/2 persons/i)).toBeTruthy();
  expect(screen.getByDisplayValue('By the window')).toBeTruthy();
});
