import type { ProvisionalTable } from '@/constants/records/table';

/** Prefers the outlet of the table's ordering mode, because that is where its guests order. */
export const outletIdOfTable = ({ ordering_mode, outlet_id }: ProvisionalTable) =>
  ordering_mode?.outlet_id ?? outlet_id;
