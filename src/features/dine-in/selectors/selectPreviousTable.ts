import type { RootState } from '@/store/state';

/**
 * Returns the table that the guest has left for the current one. Opening the scanner from the cart already stores the
 * current table as the previous one, so this returns `undefined` until the guest has scanned another table.
 */
export const selectPreviousTable = ({
  applicationState: { previouslyScannedTable: previous, tableDetail },
}: RootState) => (previous && previous.code !== tableDetail?.code ? previous : undefined);
