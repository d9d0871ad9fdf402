import type { OrderRecord } from '@/constants/records/order';
import type { OutletAddress } from '@/constants/records/outlet';
import { postalLine } from '@/features/outlets/rules/outletTexts';

/** Addresses are saved with "NA" for parts that the map didn't know. */
const isKnown = (part: string | null | undefined) => Boolean(part) && part !== 'NA';

/** The comma after the block number stays even if there is no block number. */
export const guestAddress = ({ block_number, land_mark, city, state }: NonNullable<OrderRecord['customer_address']>) =>
  [isKnown(block_number) ? block_number : '', ...[land_mark, city, state].filter(isKnown)].join(', ');

export const outletAddress = (address: OutletAddress = {}) => `${postalLine(address)}.`;
