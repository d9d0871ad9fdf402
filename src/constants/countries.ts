import { countryTable } from './countryTable';

export interface CountryDialEntry {
  // The country's name in Russian, Lithuanian, Turkish and English.
  ru: string;
  lt: string;
  tr: string;
  en: string;
  flag: string;
  code: string;
  dialCode: string;
  /** The pattern of a phone number, such as "99999 99999". Each 9 stands for a digit. */
  mask: string;
}

const FIRST_FLAG_LETTER = 0x1f1e6;

const flagOf = (code: string) =>
  String.fromCodePoint(...[...code].map((letter) => FIRST_FLAG_LETTER + letter.charCodeAt(0) - 'A'.charCodeAt(0)));

const readRow = (row: string): CountryDialEntry => {
  const [code = '', dialCode = '', mask = '', en = '', ru = '', lt = '', tr = ''] = row.split('|');
  return { ru, lt, tr, en, flag: flagOf(code), code, dialCode, mask };
};

export const countryDialTable: readonly CountryDialEntry[] = countryTable.trim().split('\n').map(readRow);

// Some countries share a calling code. These functions return the first match in the table.

export const getDialCodeUsingCountryCode = ({ countryCode }: { countryCode?: string | null }) =>
  countryDialTable.find(({ code }) => code === countryCode)?.dialCode;

/** Returns the given calling code if a country has it. Despite its name, doesn't return a country code. */
export const getCountryCodeByCallingCode = ({ countryCode }: { countryCode?: string | null }) =>
  countryDialTable.find(({ dialCode }) => dialCode === countryCode)?.dialCode;

export const getUserCountryName = ({ countryCallingCode }: { countryCallingCode?: string | null }) =>
  countryDialTable.find(({ dialCode }) => dialCode === countryCallingCode)?.en;
