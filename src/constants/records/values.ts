/** Ids come as numbers or as digits in a text, also for one and the same thing: compare them by value. */
export type ServerId = number | string;

/** Money, percentages and counts that may come as numeric text. */
export type Amount = number | string;

/** Switches come as true and false or as 1 and 0. */
export type Flag = boolean | number;

/** Language id to texts by name (`title`, `description`, …). A language without texts has no entry. */
export type TranslationMap = { [languageId: string]: { [textName: string]: string } };
