import type { TableBookingRequestData } from '../../src/constants/records/table.ts';
import { sentBill } from '../payments/bills.ts';
import { Refusal, type Route, route } from '../route.ts';
import type { World } from '../worlds.ts';

const bookingShape = {
  date: /^\d{4}-\d\d-\d\d$/,
  time: /^\d\d:\d\d$/,
  number_of_persons: 'number',
  comment: 'text',
  device_id: 'number',
  outlet_id: 'number',
} as const;

/** How long it takes until a table request is approved automatically, in milliseconds. Only used if `isLively`. */
const approvalDelay = 60_000;

type BookingDetails = Omit<TableBookingRequestData, 'status'>;

/** A new or changed booking is "pending", because the restaurant has to approve it. */
const requestTable = ({ state }: World, { date, time, number_of_persons, comment, outlet_id }: BookingDetails) => {
  if (new Date(`${date}T${time}:00+05:30`).getTime() < Date.now())
    throw new Refusal('That time has passed. Please choose a later one.');
  const askedAt = Date.now();
  state.guest.booking = { date, time, number_of_persons, comment, outlet_id, status: 'pending', askedAt };
};

export const tableRoutes: Route[] = [
  route(
    'get_table_booking_requests_status',
    ({ state, isLively }) => {
      const { booking } = state.guest;
      if (isLively && booking?.status === 'pending' && Date.now() - booking.askedAt > approvalDelay)
        booking.status = 'approved';
      return { outlet_table_request: booking ?? null };
    },
    { needsLogin: true },
  ),
  route('create_table_booking_request', (world, { body }) => requestTable(world, body), {
    body: bookingShape,
    needsLogin: true,
  }),
  route('edit_table_booking_request', (world, { body }) => requestTable(world, body), {
    body: bookingShape,
    needsLogin: true,
  }),
  route(
    'delete_table_booking_request',
    ({ state }) => {
      if (!state.guest.booking) throw new Refusal('There is no booking', 404);
      delete state.guest.booking;
    },
    { body: { device_id: 'number' }, needsLogin: true },
  ),
  route(
    'get_past_bill_payments',
    ({ state }, { query: { per_page, page } }) => {
      const paid = state.payments.bills
        .filter(({ paid_at }) => paid_at)
        .reverse()
        .map((bill) => {
          const outlet = state.outlets[bill.outlet_id];
          return { ...sentBill(bill), outlet: { name: outlet?.name, ...outlet?.outlet_address } };
        });
      const last_page = Math.max(1, Math.ceil(paid.length / per_page));
      return { bill_payments: { data: paid.slice((page - 1) * per_page, page * per_page), last_page } };
    },
    { query: { per_page: 'number', page: 'number' }, needsLogin: true },
  ),
];
