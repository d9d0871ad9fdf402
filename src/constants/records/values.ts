/** The server may send the same id as a number or as a string, so compare ids with `isSameId`. */
export type ServerId = number | string;

/** An amount of money, a percentage or a count. The server may send it as a string. */
export type Amount = number | string;

/** The server may send true and false, or 1 and 0. */
export type Flag = boolean | number;

/**
 * Translations by language id and field, such as `title` or `description`. Languages without translations have no
 * entry.
 */
export type TranslationMap = { [languageId: string]: { [textName: string]: string } };
