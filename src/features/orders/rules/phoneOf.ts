interface Reachable {
  country_code?: string | null;
  number?: string | null;
}

/** A number with its dialling code, if it has one. */
export const phoneOf = ({ country_code, number }: Reachable) => `${country_code || ''}${number ?? ''}`;
