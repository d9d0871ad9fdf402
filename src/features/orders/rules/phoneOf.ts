interface Reachable {
  country_code?: string | null;
  number?: string | null;
}

/** Returns `undefined` if there is only a country code. */
export const phoneOf = ({ country_code, number }: Reachable) => (number ? `${country_code || ''}${number}` : undefined);
