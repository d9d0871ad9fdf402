import type { OrderRecord } from '@/constants/records/order';
import type { OutletAddress } from '@/constants/records/outlet';
import { postalLine } from '@/features/outlets/rules/outletTexts';

/** "NA" stands for a part that the map did not know. */
const isKnown = (part: string | null | undefined) => Boolean(part) && part !== 'NA';

/** The block number comes first and has no comma before it, also when it is missing. */
export const guestAddress = ({ block_number, land_mark, city, state }: NonNullable<OrderRecord['customer_address']>) =>
  [isKnown(block_number) ? block_number : '', ...[land_mark, city, state].filter(isKnown)].join(', ');

export const outletAddress = (address: OutletAddress = {}) => `${postalLine(address)}.`;
