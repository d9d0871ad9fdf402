import { readNumber } from '@/constants/readNumber';
import type { InMode, OrderingModeData, VariantGroupView, VariantLink, VariantOption } from '@/constants/records/menu';
import type { AllergenView, VariantOptionView } from '@/constants/records/menuViews';
import type { TranslationMap } from '@/constants/records/values';
import { filterAddonsGroups, isRequiredButSoldOut } from './addonViews';
import { modeDataOf } from './inMode';
import { inSequence } from './inSequence';
import type { MenuInMode } from './menuInMode';
import { calculateDiscountedPrice, type CategoryPairs, getSecondaryCategoryId } from './menuOffers';
import { translationOf } from './translationOf';

/** The offers that a dish gets from its category. The discount is in percent. */
export interface DishOffers {
  discount: number;
  pairs: CategoryPairs;
}

/** Names each field, because copying records with a spread is slow on phones. */
const optionInMode = ({ tab }: MenuInMode, option: VariantOption): InMode<VariantOption> | undefined => {
  const orderingModeData = modeDataOf(option.item_variant_option_ordering_mode, tab);
  if (!orderingModeData) return undefined;
  return {
    id: option.id,
    item_variant_group_id: option.item_variant_group_id,
    item_variant_option_translations: option.item_variant_option_translations,
    image_id: option.image_id,
    food_type: option.food_type,
    display_sequence: option.display_sequence,
    addon_links: option.addon_links,
    is_exclusive: option.is_exclusive,
    membership_price: option.membership_price,
    item_variant_option_ordering_mode: option.item_variant_option_ordering_mode,
    orderingModeData,
  };
};

const noGroups: VariantGroupView[] = [];

/** The variant groups of a dish, with the options that the ordering mode has. Leaves out groups without options. */
export const filterVariants = (menu: MenuInMode, links: VariantLink[] | null | undefined): VariantGroupView[] => {
  if (!links?.length) return noGroups;
  const groups = links.flatMap((link) => {
    const options = menu.index.optionsOf(link.id).flatMap((option) => optionInMode(menu, option) ?? []);
    if (options.length === 0) return [];
    return [
      { ...link, translation: translationOf(link.variant_group_translations), variant_group_id: link.id, options },
    ];
  });
  return inSequence(groups);
};

const noAllergens: AllergenView[] = [];

export const allergensOf = ({ index }: MenuInMode, { allergens }: OrderingModeData) =>
  allergens?.length ? allergens.flatMap(({ allergens_id }) => index.allergenOf(allergens_id) ?? []) : noAllergens;

const noTexts: TranslationMap = {};

export const unitTextsOf = ({ index }: MenuInMode, { quantity_unit_id }: OrderingModeData) =>
  index.unitOf(quantity_unit_id)?.translation ?? noTexts;

const optionView = (menu: MenuInMode, option: InMode<VariantOption>, offers: DishOffers): VariantOptionView => {
  const { orderingModeData: data } = option;
  const addons = filterAddonsGroups(menu, option.addon_links);
  const hasAddonsInStock = !option.addon_links?.length || addons.some(({ isOutOffStockAddOn }) => !isOutOffStockAddOn);
  return {
    id: option.id,
    translation: translationOf(option.item_variant_option_translations),
    price: readNumber(data.price),
    discounted_price: calculateDiscountedPrice({ discountValue: offers.discount, price: data.price }),
    compare_price: readNumber(data.compare_price),
    packaging_charge: readNumber(data.packaging_charge),
    membership_price: readNumber(option.membership_price) || readNumber(data.membership_price),
    food_type: option.food_type,
    display_sequence: option.display_sequence,
    is_exclusive: option.is_exclusive,
    image_url: menu.index.imageOf(option.image_id)?.image_url ?? null,
    addons,
    stock: Boolean(data.stock) && hasAddonsInStock && !addons.some(isRequiredButSoldOut),
    next_available_time: data.next_available_time,
    secondary_category_id: getSecondaryCategoryId({
      linkedCoupledOfferData: offers.pairs.ofVariants,
      moduleIdToCompare: [option.id],
    }),
    ordering_modes: option.item_variant_option_ordering_mode,
    orderingModeData: data,
    quantity: data.quantity,
    serves: data.serves,
    serves_unit: data.serves_unit,
    calories: data.calories,
    quantity_unit_translations: unitTextsOf(menu, data),
    allergens: allergensOf(menu, data),
  };
};

/** Also true for a dish without variants. */
export const hasVariantInStock = (groups: VariantGroupView<VariantOptionView>[]) =>
  groups.length === 0 || groups.some(({ options }) => options.some(({ stock }) => stock));

/** The variant groups of a dish as its customisation sheet shows them. */
export const structureVariants = (
  menu: MenuInMode,
  groups: VariantGroupView[],
  offers: DishOffers,
): VariantGroupView<VariantOptionView>[] =>
  groups.map((group) => ({
    ...group,
    options: inSequence(group.options.map((option) => optionView(menu, option, offers))),
  }));
