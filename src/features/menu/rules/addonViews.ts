import { readNumber } from '@/constants/readNumber';
import type { AddonChoice, AddonLink } from '@/constants/records/menu';
import type { AddonChoiceView, AddonGroupView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { modeDataOf } from './inMode';
import { inSequence, type MenuMode } from './menuMode';
import { translationOf } from './translationOf';

const choiceView = ({ index, tab }: MenuMode, choice: AddonChoice): AddonChoiceView | undefined => {
  const orderingModeData = modeDataOf(choice.choice_ordering_mode_details, tab);
  if (!orderingModeData) return undefined;
  return {
    translation: translationOf(choice.addon_choice_translations),
    display_sequence: choice.display_sequence,
    price: readNumber(orderingModeData.price),
    compare_price: readNumber(orderingModeData.compare_price),
    food_type: choice.food_type,
    in_stock: orderingModeData.stock,
    image_url: index.imageOf(choice.image_id)?.image_url ?? null,
    choice_id: choice.id,
    ordering_modes: choice.choice_ordering_mode_details,
    orderingModeData,
    is_exclusive: choice.is_exclusive,
    membership_price: choice.membership_price,
  };
};

/** The choices of an add-on group that the ordering mode has, with sold-out ones last. */
export const filterAddonsGroupChoices = (mode: MenuMode, groupId: ServerId): AddonChoiceView[] => {
  const known = mode.addonChoices.get(groupId);
  if (known) return known;
  const choices = mode.index.choicesOf(groupId).flatMap((choice) => choiceView(mode, choice) ?? []);
  const ordered = [
    ...inSequence(choices.filter(({ in_stock }) => in_stock)),
    ...choices.filter(({ in_stock }) => !in_stock),
  ];
  mode.addonChoices.set(groupId, ordered);
  return ordered;
};

const groupView = (mode: MenuMode, link: AddonLink): AddonGroupView | undefined => {
  const group = mode.index.addonGroupOf(link.restaurant_addon_group_id);
  const choices = group ? filterAddonsGroupChoices(mode, group.id) : [];
  if (!group || choices.length === 0) return undefined;
  const inStock = choices.filter(({ in_stock }) => in_stock).length;
  const min = readNumber(group.min_addons);
  return {
    translation: group.translation,
    choices,
    id: link.id,
    display_sequence: link.display_sequence,
    addon_id: link.restaurant_addon_group_id,
    min_addons: min,
    max_addons: readNumber(group.max_addons),
    show_agmark: group.show_agmark,
    isOutOffStockAddOn: inStock === 0 || inStock < min,
  };
};

const noGroups: AddonGroupView[] = [];

/** The add-on groups of a dish or a variant, with sold-out ones last. */
export const filterAddonsGroups = (mode: MenuMode, links: AddonLink[] | null | undefined): AddonGroupView[] => {
  if (!links?.length) return noGroups;
  const groups = links.flatMap((link) => groupView(mode, link) ?? []);
  const hasStock = ({ choices }: AddonGroupView) => Boolean(choices[0]?.in_stock);
  return [...inSequence(groups.filter(hasStock)), ...groups.filter((group) => !hasStock(group))];
};

/** True if fewer choices are in stock than the guest has to choose. */
export const isRequiredButSoldOut = ({ isOutOffStockAddOn, min_addons }: AddonGroupView) =>
  isOutOffStockAddOn && Boolean(min_addons);
