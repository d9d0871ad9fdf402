import type { RootState } from '@/store/state';

/** A link has brought the guest to another table than the one they ordered at: they have to say which one counts. */
export const isTableInQuestion = ({ applicationState: state }: RootState) => {
  const { isShowTableChangeAlert, tableDetail, previouslyScannedTable } = state;
  return Boolean(
    isShowTableChangeAlert && tableDetail?.isDeeplinkTable && previouslyScannedTable?.code !== tableDetail.code,
  );
};
