import type { TranslationEntry } from '@/constants/records/menu';
import type { TranslationMap } from '@/constants/records/values';

const noTexts: TranslationMap = {};

/** A record's translations by language and field. If a field is sent twice, the last one is used. */
export const translationOf = (entries: TranslationEntry[] | null | undefined): TranslationMap => {
  if (!entries?.length) return noTexts;
  const translation: TranslationMap = {};
  for (const { language_id, module_field_name, translation_value } of entries) {
    if (!language_id || !module_field_name) continue;
    const texts = (translation[language_id] ??= {});
    texts[module_field_name] = translation_value;
  }
  return translation;
};
