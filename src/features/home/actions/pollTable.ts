import { delay } from 'es-toolkit/promise/delay';
import { debounceFetchTableDetail } from '@/features/dine-in/actions/debounceFetchTableDetail';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { selectMustPollTable } from '../selectors/selectMustPollTable';

const PAUSE = 6000;
const PAUSE_BEFORE_FIRST_ORDER = 15_000;

/** If the guest has changed tables, loads the new table. Forgets the old one if somebody has ordered at the new one. */
const refreshNewTable = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { tableDetail, previouslyScannedTable, isShowTableChangeAlert } = getState().applicationState;
  if (!tableDetail?.code || !previouslyScannedTable) return;
  // After a link to another table, the cart asks which table the order is for.
  if (isShowTableChangeAlert || tableDetail.isDeeplinkTable) return;
  const table = await dispatch(fetchTableDetail({ qrData: tableDetail.code }));
  if (table?.current_session) dispatch(setPreviouslyScannedTable({ data: null }));
};

/** Keeps reloading the table, because the staff may settle its bill at any moment. */
export const pollTable =
  (isCurrent: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(refreshNewTable());
    while (isCurrent() && selectMustPollTable(getState())) {
      await dispatch(debounceFetchTableDetail(isCurrent));
      const hasSession = Boolean(selectTableDetail(getState())?.current_session);
      await delay(hasSession ? PAUSE : PAUSE_BEFORE_FIRST_ORDER);
    }
  };
