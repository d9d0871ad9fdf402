import type { RootState } from '@/store/state';

/** The table that the guest gives up for the one they are at. Who has only opened the scanner gives up none. */
export const selectTableBefore = ({ applicationState: { previouslyScannedTable: before, tableDetail } }: RootState) =>
  before && before.code !== tableDetail?.code ? before : undefined;
