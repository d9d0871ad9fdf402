import type { ClubMembership } from './customer';
import type { ItemCategory, MenuAllergen, MenuBadge, ModeDetail, OrderingModeData, VariantGroupView } from './menu';
import type { TimingAvailability } from './outlet';
import type { Amount, Flag, ServerId, TranslationMap } from './values';

export type BadgeView = MenuBadge & { translation: TranslationMap };
export type AllergenView = MenuAllergen & { translation: TranslationMap };

export interface AddonChoiceView {
  choice_id: ServerId;
  translation: TranslationMap;
  display_sequence?: number | null;
  price: number;
  compare_price: number;
  membership_price?: Amount | null;
  food_type?: string | null;
  in_stock?: Flag | null;
  image_url: string | null;
  is_exclusive?: Flag;
  ordering_modes?: ModeDetail[];
  orderingModeData: OrderingModeData;
}

export interface AddonGroupView {
  /** Id of the link between the dish and the group. The group's own id is `addon_id`. */
  id: ServerId;
  addon_id: ServerId;
  translation: TranslationMap;
  choices: AddonChoiceView[];
  display_sequence?: number | null;
  min_addons?: number | null;
  max_addons?: number | null;
  show_agmark?: Flag;
  isOutOffStockAddOn: boolean;
}

/** Size and contents of a portion in the selected ordering mode. */
interface PortionView {
  quantity?: Amount | null;
  serves?: Amount | null;
  serves_unit?: string | null;
  calories?: Amount | null;
  quantity_unit_translations: TranslationMap;
  allergens: AllergenView[];
}

export interface VariantOptionView extends PortionView {
  id: ServerId;
  translation: TranslationMap;
  price: number;
  discounted_price: number;
  compare_price: number;
  packaging_charge: number;
  membership_price: Amount;
  food_type?: string | null;
  display_sequence?: number | null;
  is_exclusive?: Flag;
  image_url: string | null;
  addons: AddonGroupView[];
  stock: boolean;
  next_available_time?: string | null;
  secondary_category_id?: ServerId;
  ordering_modes?: ModeDetail[];
  orderingModeData: OrderingModeData;
}

type NextOpenings = Omit<
  TimingAvailability,
  'next_available_time' | 'next_available_time_time' | 'current_availability' | 'current_availability_time'
>;

/** A dish as screens show it. */
export interface MenuItemView extends PortionView, NextOpenings {
  id: ServerId;
  display_sequence?: number | null;
  translation: TranslationMap;
  hidden?: Flag | null;
  price: number;
  discounted_price: number;
  compare_price: number;
  membership_price?: Amount | null;
  show_agmark?: Flag;
  food_type?: string | null;
  gst_slab?: Amount | null;
  in_stock: boolean;
  /** Contains a time if the dish is available now. Only check whether it is set. */
  currently_available?: string | false | null;
  image_url: string | null;
  /** Set on dishes in a category. Featured and best-selling dishes have `categories` instead. */
  category?: ItemCategory;
  categories?: ItemCategory[];
  addon_groups: AddonGroupView[];
  variants: VariantGroupView<VariantOptionView>[];
  first_in_stock_variant?: VariantOptionView | null;
  badges: BadgeView[];
  secondary_category_id?: ServerId;
  ordering_modes?: ModeDetail[];
  orderingModeData: OrderingModeData;
  upselling_items: MenuItemView[];
  upselling_item?: Flag;
  is_exclusive?: Flag;
}

export interface CategoryDetails {
  category_id: ServerId;
  translation: TranslationMap;
  /** "square_image" or "full_size_image". */
  theme?: string | null;
  display_sequence?: number | null;
  hidden_for_outlet?: Flag;
  hidden_for_restaurant?: Flag;
  is_exclusive?: Flag;
  clubMembership?: ClubMembership | null;
}

export type SubCategoryView = Partial<CategoryDetails> & { items: MenuItemView[] };

export interface CategoryDetailView {
  categoryDetails: CategoryDetails | null;
  categoryItems: MenuItemView[];
  subCategoryItems: SubCategoryView[];
  clubMembership: ClubMembership | null;
}
