import type { DineInSession } from '@/constants/records/table';
import { checkCurrentUserHasSession } from '@/features/dine-in/actions/checkCurrentUserHasSession';
import { actionDispatcher } from '@/store/actionDispatcher';
import { initialState } from '@/store/slices/userState';
import { store } from '@/store/store';
import { updateDataOnTabChange } from './updateDataOnTabChange';

jest.mock('@/features/dine-in/actions/checkCurrentUserHasSession', () => ({ checkCurrentUserHasSession: jest.fn() }));

const { dispatch, getState } = store;
const session = { outlet_table: { outlet_id: 1, code: 'T4' } } as DineInSession;

test.each([
  ['stays while the session is open', session, 'secret', {}, 'T4'],
  ['stays when the server could not be asked', false as const, 'secret', {}, 'T4'],
  ['ends when the session is over', undefined, 'secret', {}, undefined],
  ['stays when a link has just led there', undefined, 'secret', { isDeeplinkTable: true }, 'T4'],
  ['ends when the guest has logged out', false as const, '', {}, undefined],
])('a change of mode: the stay at a table %s', async (_, answer, authToken, link, code) => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { ...initialState, authToken } });
  const table = { code: 'T4', current_session: { id: 1 } };
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', table));
  jest.mocked(checkCurrentUserHasSession).mockReturnValue(async () => answer);
  await dispatch(updateDataOnTabChange({ newRestaurantOrderingMode: 'delivery', ...link }));
  await new Promise((resolve) => setTimeout(resolve));
  expect(getState().applicationState.tableDetail?.code).toBe(code);
});
