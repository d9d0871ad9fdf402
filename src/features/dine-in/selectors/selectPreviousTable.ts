import type { RootState } from '@/store/state';

/**
 * Returns the table that the guest has left for the current one. When the guest opens the scanner from the cart, their
 * current table is already stored as the previous one. This ignores it until they have scanned another table.
 */
export const selectPreviousTable = ({
  applicationState: { previouslyScannedTable: previous, tableDetail },
}: RootState) => (previous && previous.code !== tableDetail?.code ? previous : undefined);
