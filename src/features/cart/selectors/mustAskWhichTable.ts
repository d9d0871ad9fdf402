import type { RootState } from '@/store/state';

/** True if a link has opened a table other than the guest's own, so they have to say which one the cart is for. */
export const mustAskWhichTable = ({ applicationState: state }: RootState) => {
  const { isShowTableChangeAlert, tableDetail, previouslyScannedTable } = state;
  return Boolean(
    isShowTableChangeAlert && tableDetail?.isDeeplinkTable && previouslyScannedTable?.code !== tableDetail.code,
  );
};
