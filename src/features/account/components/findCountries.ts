import { type CountryDialEntry, countryDialTable } from '@/constants/countries';
import { plainDigits } from '@/ui/forms/plainDigits';

const columns = ['en', 'ru', 'lt', 'tr'] as const;

/** The country's name in one of the table's languages; English for any other. */
export const countryName = (country: CountryDialEntry, lang = 'en') =>
  country[columns.find((column) => column === lang.toLowerCase()) ?? 'en'];

/** By a part of the name or of the calling code. An empty text finds them all. Keyboards add a blank to a word they offer. */
export const findCountries = (text: string, lang?: string) => {
  const wanted = plainDigits(text).trim().toLowerCase();
  return countryDialTable.filter(
    (country) => countryName(country, lang).toLowerCase().includes(wanted) || country.dialCode.includes(wanted),
  );
};
