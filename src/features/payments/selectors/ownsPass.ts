import type { FlowName } from '@/constants/records/purchase';
import { selectIsClubMember } from '@/store/slices/userState';
import type { RootState } from '@/store/state';

/** Whether the guest has the membership of the club, or the pass for vouchers, as far as the platform has told. */
export const selectOwnsPass = (state: RootState, flow: FlowName) =>
  flow === 'club' ? selectIsClubMember(state) : Boolean(state.offerState.voucherCustomerDetail?.membership);
