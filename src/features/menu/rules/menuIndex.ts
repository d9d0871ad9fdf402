import type { CachedMenu, TranslationEntry } from '@/constants/records/menu';
import type { ServerId } from '@/constants/records/values';
import { readEach } from './readEach';
import { translationOf } from './translationOf';

type Id = ServerId | null | undefined;

/** One value for each thing: its id comes as a number here and as digits there. */
export const idKey = (id: Id) => (typeof id === 'string' && id.trim() && !Number.isNaN(Number(id)) ? Number(id) : id);

const none: never[] = [];

const groupBy = <Entry>(list: Entry[] | null | undefined, idOf: (entry: Entry) => Id) => {
  const groups = new Map<Id, Entry[]>();
  for (const entry of list ?? []) {
    const key = entry ? idKey(idOf(entry)) : undefined;
    const group = groups.get(key);
    if (group) group.push(entry);
    else if (entry) groups.set(key, [entry]);
  }
  return (id: Id): Entry[] => groups.get(idKey(id)) ?? none;
};

/** Of two entries with one id the first counts. */
const findById = <Entry extends { id: ServerId }>(list: Entry[] | null | undefined) => {
  const entries = new Map<Id, Entry>();
  for (const entry of list ?? []) {
    const key = entry ? idKey(entry.id) : undefined;
    if (entry && !entries.has(key)) entries.set(key, entry);
  }
  return (id: Id) => entries.get(idKey(id));
};

/** Many dishes share these: their texts are put in order once. */
const withTexts = <Entry extends object>(
  list: Entry[] | null | undefined,
  textsOf: (entry: Entry) => TranslationEntry[] | undefined,
) => readEach(list, 'indexMenu', (entry) => ({ ...entry, translation: translationOf(textsOf(entry)) }));

/** The menu by ids, for all ordering modes. */
export const indexMenu = (menu: CachedMenu) => ({
  itemOf: findById(menu.items),
  subCategoriesOf: groupBy(menu.sub_categories, ({ parent_id }) => parent_id),
  optionsOf: groupBy(menu.item_variant_options, ({ item_variant_group_id }) => item_variant_group_id),
  addonGroupOf: findById(withTexts(menu.restaurant_addon_group, (group) => group.addon_group_translations)),
  choicesOf: groupBy(menu.restaurant_addon_group_choices, ({ restaurant_addon_group_id }) => restaurant_addon_group_id),
  imageOf: findById(menu.images),
  badgeOf: findById(withTexts(menu.badges, (badge) => badge.badge_translations)),
  allergenOf: findById(withTexts(menu.allergens, (allergen) => allergen.translations)),
  unitOf: findById(withTexts(menu.quantity_units, (unit) => unit.quantity_unit_translations)),
});

export type MenuIndex = ReturnType<typeof indexMenu>;
