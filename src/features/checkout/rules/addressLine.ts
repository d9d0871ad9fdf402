import type { SavedAddress } from '@/constants/records/address';

/** The server sends "NA" for unknown parts. */
const known = (part: string | null | undefined) => (part && part !== 'NA' ? part : '');

export const addressLine = ({ block_number, land_mark, location_name }: Partial<SavedAddress>) => {
  const places = [land_mark, location_name].map(known).filter(Boolean);
  return `${[known(block_number), ...places].join(', ')}.`;
};
