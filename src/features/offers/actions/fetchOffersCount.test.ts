import { simulateServer } from '@/api/server.fixture';
import type { OrderingModeTab, Outlet } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { fetchOffersCount } from './fetchOffersCount';

const { dispatch } = store;
const application = () => store.getState().applicationState;
const outlet = (outlet_id: number): Outlet => ({ outlet_id, name: 'Harbour' });
const tab = (orderingModeId: number) => ({ orderingModeId }) as OrderingModeTab;
const counts = [
  { ordering_mode_id: 1, offer_count: 0 },
  { ordering_mode_id: '2', offer_count: 3 },
];

test.each([
  ['shown if an active ordering mode has offers', { ordering_mode_wise_offer_count: counts }, [1, 2], true, false],
  ['hidden if no active ordering mode has offers', { ordering_mode_wise_offer_count: counts }, [1], false, false],
  ['shown if there are vouchers, but no offer count', { memberships: [{}] }, [1], true, true],
  ['hidden if the offer count is empty', { ordering_mode_wise_offer_count: [], memberships: [] }, [1], false, false],
  ['still in its initial state if the request fails', 404, [1], undefined, undefined],
])('the offers tab is %s', async (_, answer, modes, isVisibleOffersTab, isVisibleVouchers) => {
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet(5)));
  const [delivery, takeaway] = modes.map(tab);
  dispatch(actionDispatcher('UPDATE_ORDERING_MODE_SETTINGS', { delivery, ...(takeaway && { takeaway }) }));
  simulateServer({ 'outlets/5/offer-counts': answer });
  await dispatch(fetchOffersCount());
  const { isOffersTabFetchingDone, ...state } = application();
  expect([isOffersTabFetchingDone, state.isVisibleOffersTab, state.isVisibleVouchers]).toEqual([
    true,
    isVisibleOffersTab,
    isVisibleVouchers,
  ]);
});

test('a late offer count for the previous outlet is ignored', async () => {
  const server = simulateServer({ 'outlets/5/offer-counts': 'held', 'outlets/6/offer-counts': { memberships: [{}] } });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet(5)));
  const first = dispatch(fetchOffersCount());
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet(6)));
  await dispatch(fetchOffersCount());
  await server.answerNext({ memberships: [] });
  await first;
  expect(application().isVisibleVouchers).toBe(true);
});
