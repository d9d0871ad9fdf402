import type { ProvisionalTable } from '@/constants/records/table';

/** Where the guests of a table order. */
export const outletIdOfTable = ({ ordering_mode, outlet_id }: ProvisionalTable) =>
  ordering_mode?.outlet_id ?? outlet_id;
