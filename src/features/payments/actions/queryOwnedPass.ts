import { fetchMembershipData } from '@/features/account/actions/fetchMembershipData';
import { fetchVoucherDetail } from '@/features/offers/actions/voucherPasses';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { waitAtMost } from '@/shell/waitAtMost';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { lastCheckTimeout } from '../rules/timeouts';
import { selectOwnsPass } from '../selectors/selectOwnsPass';
import { leavePayment } from './leavePayment';

const showPassIsOwned = (): AppThunk => (dispatch) => {
  dispatch(leavePayment());
  showAppAlert({
    title: label('membership_active', 'Membership active'),
    message: label('pass_is_owned', 'Your account already has it. You have not been charged again.'),
  });
};

/** The guest may have bought the pass on another phone. If so, resolves to an action that tells them. */
export const queryOwnedPass =
  ({ flow }: Payment): AppThunk<Promise<AppThunk | undefined>> =>
  async (dispatch, getState) => {
    if (flow === 'club') await waitAtMost(dispatch(fetchMembershipData()), lastCheckTimeout);
    else await waitAtMost(dispatch(fetchVoucherDetail({ isQuiet: true })), lastCheckTimeout);
    return selectOwnsPass(getState(), flow) ? showPassIsOwned() : undefined;
  };
