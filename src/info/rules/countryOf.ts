import { countryDialTable } from '@/constants/countries';

/** Some countries share a calling code. Prefers those in `likely`, which contains ISO country codes. */
export const countryOf = (callingCode: string, likely: (string | null | undefined)[]) => {
  const sharing = countryDialTable.filter(({ dialCode }) => dialCode === callingCode);
  return sharing.find(({ code }) => likely.includes(code)) ?? sharing[0];
};
