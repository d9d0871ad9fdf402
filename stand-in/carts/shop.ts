import type { CachedMenu, ModeDetail, TranslationEntry } from '../../src/constants/records/menu.ts';
import type { TranslationMap } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';

/** What the prices and names of a cart's lines depend on. */
export interface Shop {
  menu: CachedMenu;
  modeId: number;
  languageId: number;
}

/** Thrown if a dish or add-on can't be ordered as chosen. `translation` contains the name of that dish or add-on. */
export class NotSold extends Error {
  readonly what: 'item' | 'addon';
  readonly translation: TranslationMap;

  constructor(what: 'item' | 'addon', translation: TranslationMap) {
    super(`This ${what} is not sold`);
    this.what = what;
    this.translation = translation;
  }
}

/** Price and stock in the cart's ordering mode. */
export const detailIn = ({ modeId }: Shop, details: ModeDetail[] | undefined) =>
  details?.find((detail) => isSameId(detail.restaurant_ordering_mode_id, modeId));

export const isSold = (detail: ModeDetail | undefined): detail is ModeDetail =>
  Boolean(detail?.stock && !detail.hidden);

export const titlesOf = (translations: TranslationEntry[] = [], field = 'title'): TranslationMap =>
  Object.fromEntries(
    translations
      .filter((entry) => entry.module_field_name === field)
      .map((entry) => [entry.language_id, { title: entry.translation_value }]),
  );

export const titleIn = ({ languageId }: Shop, titles: TranslationMap) =>
  (titles[languageId] ?? Object.values(titles)[0])?.title ?? '';
