import type { Outlet } from '@/constants/records/outlet';
import { outletWith, timing } from './hours.fixture';
import { keepKnownService } from './keepKnownService';

const service = {
  ...timing('10:00-22:00'),
  ordering_modes: [],
  ordering_modes_tabs: [{ tab: 'delivery', display_name: 'Delivery' }],
} satisfies Partial<Outlet>;
const held = outletWith({ outlet_id: 5, ...service, settings: { is_open: true, currency_symbol: '₹' } });
const silent: Outlet = { outlet_id: 5, name: 'New name' };

test.each<[string, Outlet, Partial<Outlet>]>([
  ['leaves out all of it', silent, { ...service, settings: held.settings }],
  [
    'has news',
    { ...silent, timeslots: [], ordering_modes_tabs: [], settings: { is_open: 0 } },
    { timeslots: [], ordering_modes: [], ordering_modes_tabs: [], settings: { is_open: 0 } },
  ],
  ['does not say whether it is open', { ...silent, settings: {} }, { ...service, settings: { is_open: true } }],
  ['is about another outlet', { ...silent, outlet_id: 6 }, {}],
])('the service of an outlet, after a reply that %s', (_, fresh, known) => {
  expect(keepKnownService(fresh, held)).toEqual({ ...fresh, ...known });
});
