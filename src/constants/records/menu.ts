import type { ClubMembership } from './customer';
import type { OutletOffer } from './offer';
import type { OutletTimeSlot, ServiceTiming, TimeSlotSetting, TimingAvailability } from './outlet';
import type { Amount, Flag, ServerId, TranslationMap } from './values';

export interface TranslationEntry {
  language_id: ServerId;
  module_field_name: string;
  translation_value: string;
}

/** Details of a dish, add-on, category or offer in one ordering mode, such as its price, stock and hours. */
export interface ModeDetail {
  restaurant_ordering_mode_id?: ServerId | null;
  price?: Amount | null;
  compare_price?: Amount | null;
  membership_price?: Amount | null;
  packaging_charge?: Amount | null;
  /** Truthy if in stock. */
  stock?: Flag | null;
  hidden?: Flag | null;
  gst_slab?: Amount | null;
  quantity?: Amount | null;
  quantity_unit_id?: ServerId | null;
  serves?: Amount | null;
  serves_unit?: string | null;
  calories?: Amount | null;
  allergens?: { allergens_id: ServerId }[] | null;
  time_slots?: OutletTimeSlot[] | null;
  next_available_time?: string | null;
  time_slot_setting?: TimeSlotSetting | null;
}

/** The details for the selected ordering mode. If they don't include hours, the mode's own hours apply. */
export type OrderingModeData = ModeDetail & ServiceTiming;

/** A dish, variant or add-on that is sold in the selected ordering mode. */
export type InMode<Entry> = Entry & { orderingModeData: OrderingModeData };

export interface AddonLink {
  id: ServerId;
  restaurant_addon_group_id: ServerId;
  display_sequence?: number | null;
}

export interface VariantLink {
  /** The variant group's id. */
  id: ServerId;
  variant_group_translations?: TranslationEntry[];
  show_agmark?: Flag;
  display_sequence?: number | null;
}

export interface MenuItem {
  id: ServerId;
  display_sequence?: number | null;
  food_type?: string | null;
  show_agmark?: Flag;
  image_id?: ServerId | null;
  item_translations?: TranslationEntry[];
  badge_links?: { badge_id: ServerId }[];
  addon_groups?: AddonLink[];
  variant_links?: VariantLink[];
  upselling_items?: ServerId[];
  /** Whether the cart screen may suggest the dish. */
  upselling_item?: Flag;
  /** For club members only. */
  is_exclusive?: Flag;
  item_ordering_mode_details?: ModeDetail[];
  /** Only set on featured and best-selling dishes. */
  categories?: ItemCategory[];
}

export interface ItemCategory {
  category_id: ServerId;
  title?: string;
  parent_id?: ServerId | null;
}

export interface MenuCategory {
  id: ServerId;
  parent_id?: ServerId | null;
  category_item_links?: { id?: ServerId | null; item_id: ServerId; category_id?: ServerId }[];
  category_translations?: TranslationEntry[];
  category_image_id?: ServerId | null;
  gradient_position?: string | null;
  /** "top-left" shows the title at the top of the tile, anything else at the bottom. */
  tile_details_position?: string | null;
  hide_category_tile_details?: Flag;
  theme?: string | null;
  display_sequence?: number | null;
  hidden_for_outlet?: Flag;
  hidden_for_restaurant?: Flag;
  is_exclusive?: Flag;
  is_best_selling?: Flag;
  ordering_modes?: ModeDetail[];
}

export interface MenuSubCategory extends MenuCategory {
  hidden_at_outlet_level?: Flag;
  hidden_at_restaurant_level?: Flag;
}

export interface VariantOption {
  id: ServerId;
  item_variant_group_id: ServerId;
  item_variant_option_translations?: TranslationEntry[];
  image_id?: ServerId | null;
  food_type?: string | null;
  display_sequence?: number | null;
  addon_links?: AddonLink[];
  is_exclusive?: Flag;
  membership_price?: Amount | null;
  item_variant_option_ordering_mode?: ModeDetail[];
}

interface AddonGroup {
  id: ServerId;
  addon_group_translations?: TranslationEntry[];
  min_addons?: number | null;
  max_addons?: number | null;
  show_agmark?: Flag;
}

export interface AddonChoice {
  id: ServerId;
  restaurant_addon_group_id: ServerId;
  addon_choice_translations?: TranslationEntry[];
  display_sequence?: number | null;
  food_type?: string | null;
  image_id?: ServerId | null;
  is_exclusive?: Flag;
  membership_price?: Amount | null;
  choice_ordering_mode_details?: ModeDetail[];
}

export interface CoupledOfferLink {
  primary_category_id: ServerId;
  secondary_category_id?: ServerId;
  /** What `module_id` refers to: "items", "variant" or "category". */
  module_name?: string;
  module_id?: ServerId;
}

export interface MenuOffer extends Partial<Omit<OutletOffer, 'ordering_modes'>> {
  ordering_modes?: ModeDetail[];
  hidden?: Flag;
  active?: Flag;
  validate_from?: string | null;
  percentage?: Amount | null;
  offer_categories?: { required_item_category_id: ServerId }[];
  coupled_categories?: CoupledOfferLink[];
  apply_on_addon?: Flag;
}

interface MenuImage {
  id: ServerId;
  image_url: string;
}

export interface MenuBadge {
  id: ServerId;
  color?: string | null;
  badge_translations?: TranslationEntry[];
}

export interface MenuAllergen {
  id: ServerId;
  translations?: TranslationEntry[];
}

export interface QuantityUnit {
  id: ServerId;
  quantity_unit_translations?: TranslationEntry[];
}

/** An outlet's menu for all ordering modes. A missing list counts as empty. */
export interface CachedMenu {
  items?: MenuItem[];
  categories?: MenuCategory[];
  sub_categories?: MenuSubCategory[];
  item_variant_options?: VariantOption[];
  restaurant_addon_group?: AddonGroup[];
  restaurant_addon_group_choices?: AddonChoice[];
  offers?: MenuOffer[];
  images?: MenuImage[];
  badges?: MenuBadge[];
  allergens?: MenuAllergen[];
  quantity_units?: QuantityUnit[];
  featured_items?: MenuItem[];
  best_selling_items?: MenuItem[];
  club_membership?: ClubMembership | null;
}

export type VariantGroupView<Option = InMode<VariantOption>> = VariantLink & {
  translation: TranslationMap;
  variant_group_id: ServerId;
  options: Option[];
};

/** A dish in a category's list, with its hours and variants in the selected ordering mode. */
export type MenuItemEntry = InMode<MenuItem> &
  TimingAvailability & {
    variantGroups: VariantGroupView[];
    categoryId?: ServerId;
    parentId?: ServerId;
  };

export type SubCategoryListEntry = MenuSubCategory & {
  category_id: ServerId;
  translation: TranslationMap;
  categoryItemsWithAvailabilityTimeSlots: MenuItemEntry[];
  isInActiveSubCategory?: boolean;
};

export type CategoryListEntry = MenuCategory & {
  category_id: ServerId;
  translation: TranslationMap;
  image_url: string | null;
  /** The number of dishes, including those in sub-categories. */
  options: number;
  isInActive?: boolean;
  orderingModeData?: OrderingModeData;
  categoryItemsWithAvailabilityTimeSlots: MenuItemEntry[];
  subCategoryItemsWithAvailabilityTimeSlots: SubCategoryListEntry[];
};
