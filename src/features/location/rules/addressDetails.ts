import type { SavedAddress } from '@/constants/records/address';

/** "NA" stands for a name that was not available when the address was saved. */
export const nameToShow = (name?: string | null) => (name && name !== 'NA' ? name : '');

/** The details of a saved address in one line. Without a house number it begins with the comma. */
export const addressDetails = ({
  block_number,
  land_mark,
  city,
  state,
}: Pick<SavedAddress, 'block_number' | 'land_mark' | 'city' | 'state'>) =>
  nameToShow(block_number) +
  [land_mark, city, state]
    .map(nameToShow)
    .map((name) => name && `, ${name}`)
    .join('');
