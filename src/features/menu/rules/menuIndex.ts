import type { CachedMenu, TranslationEntry } from '@/constants/records/menu';
import type { ServerId } from '@/constants/records/values';
import { readEach } from './readEach';
import { translationOf } from './translationOf';

type Id = ServerId | null | undefined;

/** Makes ids comparable, because the server may send the same id as a number or as a string. */
export const idKey = (id: Id) => (typeof id === 'string' && id.trim() && !Number.isNaN(Number(id)) ? Number(id) : id);

const none: never[] = [];

/** Returns a function that finds all entries of a group by the group's id. */
const indexGroups = <Entry>(list: Entry[] | null | undefined, groupIdOf: (entry: Entry) => Id) => {
  const groups = new Map<Id, Entry[]>();
  for (const entry of list ?? []) {
    // A damaged list may contain `null`.
    if (!entry) continue;
    const key = idKey(groupIdOf(entry));
    const group = groups.get(key);
    if (group) group.push(entry);
    else groups.set(key, [entry]);
  }
  return (id: Id): Entry[] => groups.get(idKey(id)) ?? none;
};

/** Returns a function that finds an entry by its id. If two entries have the same id, it finds the first one. */
const indexById = <Entry extends { id: ServerId }>(list: Entry[] | null | undefined) => {
  const entries = new Map<Id, Entry>();
  for (const entry of list ?? []) {
    if (!entry) continue;
    const key = idKey(entry.id);
    if (!entries.has(key)) entries.set(key, entry);
  }
  return (id: Id) => entries.get(idKey(id));
};

/** Adds the translations once per record, because many dishes share the same records. */
const withTexts = <Entry extends object>(
  list: Entry[] | null | undefined,
  textsOf: (entry: Entry) => TranslationEntry[] | undefined,
) => readEach(list, 'indexMenu', (entry) => ({ ...entry, translation: translationOf(textsOf(entry)) }));

/** Finds the records of a menu by id, for all ordering modes. */
export const indexMenu = (menu: CachedMenu) => ({
  itemOf: indexById(menu.items),
  subCategoriesOf: indexGroups(menu.sub_categories, ({ parent_id }) => parent_id),
  optionsOf: indexGroups(menu.item_variant_options, ({ item_variant_group_id }) => item_variant_group_id),
  addonGroupOf: indexById(withTexts(menu.restaurant_addon_group, (group) => group.addon_group_translations)),
  choicesOf: indexGroups(menu.restaurant_addon_group_choices, (choice) => choice.restaurant_addon_group_id),
  imageOf: indexById(menu.images),
  badgeOf: indexById(withTexts(menu.badges, (badge) => badge.badge_translations)),
  allergenOf: indexById(withTexts(menu.allergens, (allergen) => allergen.translations)),
  unitOf: indexById(withTexts(menu.quantity_units, (unit) => unit.quantity_unit_translations)),
});

export type MenuIndex = ReturnType<typeof indexMenu>;
