import { fetchMembershipData } from '@/features/account/actions/fetchMembershipData';
import { fetchVoucherDetail } from '@/features/offers/actions/voucherPasses';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { waitAtMost } from '@/shell/waitAtMost';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { lastCheckTimeout } from '../rules/timeouts';
import { selectOwnsPass } from '../selectors/ownsPass';
import { leavePayment } from './leavePayment';

const tellOfOwnedPass = (): AppThunk => (dispatch) => {
  dispatch(leavePayment());
  showAppAlert({
    title: label('membership_active', 'Membership active'),
    message: label('pass_is_owned', 'It was bought with your account already. You have not paid again.'),
  });
};

/** Guests may have bought the pass on another phone. Resolves to the action that tells them, `undefined` if they haven't. */
export const askForPass =
  ({ flow }: Payment): AppThunk<Promise<AppThunk | undefined>> =>
  async (dispatch, getState) => {
    if (flow === 'club') await waitAtMost(dispatch(fetchMembershipData()), lastCheckTimeout);
    else await waitAtMost(dispatch(fetchVoucherDetail({ isQuiet: true })), lastCheckTimeout);
    return selectOwnsPass(getState(), flow) ? tellOfOwnedPass() : undefined;
  };
