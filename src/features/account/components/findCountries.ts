import { type CountryDialEntry, countryDialTable } from '@/constants/countries';
import { plainDigits } from '@/ui/forms/plainDigits';

const columns = ['en', 'ru', 'lt', 'tr'] as const;

/** Returns the country's name in the given language, or in English if there is no translation. */
export const countryName = (country: CountryDialEntry, lang = 'en') =>
  country[columns.find((column) => column === lang.toLowerCase()) ?? 'en'];

/** Finds countries by part of their name or calling code. Trims the text, because keyboards add spaces. */
export const findCountries = (text: string, lang?: string) => {
  const wanted = plainDigits(text).trim().toLowerCase();
  return countryDialTable.filter(
    (country) => countryName(country, lang).toLowerCase().includes(wanted) || country.dialCode.includes(wanted),
  );
};
