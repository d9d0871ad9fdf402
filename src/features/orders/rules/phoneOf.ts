interface Reachable {
  country_code?: string | null;
  number?: string | null;
}

/** A number with its dialling code, if it has one. The code alone reaches nobody. */
export const phoneOf = ({ country_code, number }: Reachable) => (number ? `${country_code || ''}${number}` : undefined);
