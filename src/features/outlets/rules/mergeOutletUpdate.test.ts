import type { Outlet } from '@/constants/records/outlet';
import { outletWith, timing } from './hours.fixture';
import { mergeOutletUpdate } from './mergeOutletUpdate';

const service = {
  ...timing('10:00-22:00'),
  ordering_modes: [],
  ordering_modes_tabs: [{ tab: 'delivery', display_name: 'Delivery' }],
} satisfies Partial<Outlet>;
const held = outletWith({ outlet_id: 5, ...service, settings: { is_open: true, currency_symbol: '₹' } });
const silent: Outlet = { outlet_id: 5, name: 'New name' };

test.each<[string, Outlet, Partial<Outlet>]>([
  ['without hours, ordering modes and settings keeps the known ones', silent, { ...service, settings: held.settings }],
  [
    'with new hours, ordering modes and settings replaces the known ones',
    { ...silent, timeslots: [], ordering_modes_tabs: [], settings: { is_open: 0 } },
    { timeslots: [], ordering_modes: [], ordering_modes_tabs: [], settings: { is_open: 0 } },
  ],
  [
    'that does not say whether the outlet is open keeps the known state',
    { ...silent, settings: {} },
    { ...service, settings: { is_open: true } },
  ],
  ['about another outlet is not changed', { ...silent, outlet_id: 6 }, {}],
])('a response %s', (_, fresh, known) => {
  expect(mergeOutletUpdate(fresh, held)).toEqual({ ...fresh, ...known });
});
