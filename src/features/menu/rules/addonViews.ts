import { readNumber } from '@/constants/readNumber';
import type { AddonLink } from '@/constants/records/menu';
import type { AddonGroupView } from '@/constants/records/menuViews';
import { inSequence } from './inSequence';
import type { MenuInMode } from './menuInMode';

const groupView = (menu: MenuInMode, link: AddonLink): AddonGroupView | undefined => {
  const group = menu.index.addonGroupOf(link.restaurant_addon_group_id);
  const choices = group ? menu.addonChoicesOf(group.id) : [];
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
export const filterAddonsGroups = (menu: MenuInMode, links: AddonLink[] | null | undefined): AddonGroupView[] => {
  if (!links?.length) return noGroups;
  const groups = links.flatMap((link) => groupView(menu, link) ?? []);
  const hasStock = ({ choices }: AddonGroupView) => Boolean(choices[0]?.in_stock);
  return [...inSequence(groups.filter(hasStock)), ...groups.filter((group) => !hasStock(group))];
};

/** True if fewer choices are in stock than the guest has to choose. */
export const isRequiredButSoldOut = ({ isOutOffStockAddOn, min_addons }: AddonGroupView) =>
  isOutOffStockAddOn && Boolean(min_addons);
