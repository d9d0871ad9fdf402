import type { RootState } from '@/store/state';

/**
 * Returns the table that the guest has left for the current one. Opening the scanner already stores the current table
 * as the previous one, so the two are the same until the guest scans another table.
 */
export const selectPreviousTable = ({
  applicationState: { previouslyScannedTable: previous, tableDetail },
}: RootState) => (previous && previous.code !== tableDetail?.code ? previous : undefined);
