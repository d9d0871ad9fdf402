interface Reachable {
  country_code?: string | null;
  number?: string | null;
}

/** Returns `undefined` without a number, even if there is a calling code. */
export const phoneOf = ({ country_code, number }: Reachable) => (number ? `${country_code || ''}${number}` : undefined);
