type AddressParts = Partial<Record<'block_number' | 'land_mark' | 'city' | 'state', string | null>>;

/** "NA" means that the name wasn't available when the address was saved. */
export const nameToShow = (name?: string | null) => (name && name !== 'NA' ? name : '');

/** Returns the details of a saved address on one line, which starts with a comma if there is no house number. */
export const addressDetails = ({ block_number, land_mark, city, state }: AddressParts) =>
  nameToShow(block_number) +
  [land_mark, city, state]
    .map(nameToShow)
    .map((name) => name && `, ${name}`)
    .join('');
