import type {
  CachedMenu,
  MenuCategory,
  MenuItem,
  MenuSubCategory,
  ModeDetail,
  TranslationEntry,
  VariantOption,
} from '@/constants/records/menu';
import type { ServerId } from '@/constants/records/values';
import type { ModeTab } from './inMode';
import { menuViewFor } from './menuViewFor';

/** The ordering mode that entries and tests use by default. */
const MODE = 1;

export const texts = (fields: { [name: string]: string }, language_id = 1): TranslationEntry[] =>
  Object.entries(fields).map(([module_field_name, translation_value]) => ({
    language_id,
    module_field_name,
    translation_value,
  }));

export const inMode = (detail: ModeDetail = {}): ModeDetail[] => [
  { restaurant_ordering_mode_id: MODE, price: 100, stock: 1, hidden: 0, ...detail },
];

export const dish = (id: number, detail?: ModeDetail, more: Partial<MenuItem> = {}): MenuItem => ({
  id,
  item_translations: texts({ title: `Dish ${id}` }),
  item_ordering_mode_details: inMode(detail),
  ...more,
});

const sizeGroupIdOf = (dishId: number) => dishId * 10;

/** A dish with one group of variants. `sizesOf` makes the variants, which a menu lists separately. */
export const sizedDish = (id: number, detail?: ModeDetail, more?: Partial<MenuItem>) =>
  dish(id, detail, { variant_links: [{ id: sizeGroupIdOf(id) }], ...more });

export const sizesOf = (dishId: number, ...details: ModeDetail[]): VariantOption[] =>
  details.map((detail, index) => ({
    id: dishId * 100 + index,
    item_variant_group_id: sizeGroupIdOf(dishId),
    item_variant_option_translations: texts({ title: `Size ${index}` }),
    item_variant_option_ordering_mode: inMode(detail),
  }));

const linksTo = (category_id: ServerId, items: ServerId[]) => items.map((item_id) => ({ item_id, category_id }));

export const category = (id: ServerId, items: ServerId[], more: Partial<MenuCategory> = {}): MenuCategory => ({
  id,
  category_item_links: linksTo(id, items),
  category_translations: texts({ title: `Category ${id}` }),
  ordering_modes: inMode(),
  ...more,
});

export const section = (id: number, parent_id: number, items: number[], more: Partial<MenuSubCategory> = {}) => ({
  ...category(id, items),
  parent_id,
  ...more,
});

// `same_time_slot_for_all_days` applies these hours to every day and ignores `day_of_week`.
export const lunch = [{ day_of_week: 1, start_time: '11:00:00', end_time: '15:00:00' }];
export const dinner = [{ day_of_week: 1, start_time: '18:00:00', end_time: '23:00:00' }];

export const tab: ModeTab = {
  orderingModeId: MODE,
  timeslots: lunch,
  time_slot_setting: 'same_time_slot_for_all_days',
};

export const at = (time: string) => new Date(`2024-05-14T${time}`);

interface Guest {
  languageId?: number;
  isBestSellingFirst?: boolean;
  tab?: ModeTab;
  now?: Date;
}

/** The menu as a guest sees it, at noon by default. */
export const viewOf = (menu: CachedMenu, guest: Guest = {}) =>
  menuViewFor({ menu, tab, languageId: 1, isBestSellingFirst: false, now: at('12:00'), ...guest });
