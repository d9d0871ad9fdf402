import type { TranslationEntry } from '../../src/constants/records/menu.ts';
import type { LanguageListEntry } from '../../src/constants/records/outlet.ts';

export const languages: LanguageListEntry[] = [
  { language_id: 1, language: 'en', language_label: 'English' },
  { language_id: 2, language: 'hi', language_label: 'हिन्दी' },
  { language_id: 3, language: 'gu', language_label: 'ગુજરાતી' },
];

export const languageIdOf = (language: string) =>
  languages.find((entry) => entry.language === language)?.language_id ?? 1;

/** The same text in each language of the restaurant, in the order of `languages`. */
export type Texts = readonly [english: string, hindi: string, gujarati: string];

/** The translations of a menu record, with one entry for each field and language. */
export const translations = (fields: Record<string, Texts>): TranslationEntry[] =>
  Object.entries(fields).flatMap(([field, texts]) =>
    texts.map((text, index) => ({
      language_id: languages[index]?.language_id ?? 1,
      module_field_name: field,
      translation_value: text,
    })),
  );

export const textIn = (language: string, texts: Texts): string =>
  texts[languages.findIndex((entry) => entry.language === language)] ?? texts[0];

/**
 * Translates a record's English text, including that in picture URLs. Only translates what is in `texts`, so anything
 * that a test has changed stays as it is.
 */
export const translated = <Value extends object>(record: Value, texts: readonly Texts[], language: string): Value => {
  const translate = (text: string) => {
    const match = texts.find(([english]) => english === text);
    return match ? textIn(language, match) : text;
  };
  return JSON.parse(JSON.stringify(record), (_, value: unknown) => {
    if (typeof value !== 'string') return value;
    const [picture = '', words] = value.split('?words=');
    return words === undefined ? translate(value) : `${picture}?words=${translate(words)}`;
  }) as Value;
};
