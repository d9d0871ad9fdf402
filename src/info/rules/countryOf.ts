import { countryDialTable } from '@/constants/countries';

/** Some countries share a calling code: the one that is `likely`, as ISO codes, goes before the first of the table. */
export const countryOf = (callingCode: string, likely: (string | null | undefined)[]) => {
  const sharing = countryDialTable.filter(({ dialCode }) => dialCode === callingCode);
  return sharing.find(({ code }) => likely.includes(code)) ?? sharing[0];
};
