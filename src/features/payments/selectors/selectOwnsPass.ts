import type { FlowName } from '@/constants/records/purchase';
import { selectIsClubMember } from '@/store/slices/userState';
import type { RootState } from '@/store/state';

/** True if the guest is a member of the club or has the voucher pass, according to the server's last response. */
export const selectOwnsPass = (state: RootState, flow: FlowName) =>
  flow === 'club' ? selectIsClubMember(state) : Boolean(state.offerState.voucherCustomerDetail?.membership);
