import { readNumber } from '@/constants/readNumber';
import type { CartItemCustomization, SelectedAddonChoice } from '@/constants/records/cart';
import type { AddonChoiceView, AddonGroupView } from '@/constants/records/menuViews';

/** What was chosen, by add-on group; a customisation of the cart is one, too. */
export type AddonSelection = CartItemCustomization;

/** Writes a choice down with its names in the guest's language: they are part of what makes two choices the same. */
export const formateNewAddonChoice = (
  choice: AddonChoiceView,
  group: AddonGroupView,
  languageId: number,
): SelectedAddonChoice => ({
  choice_id: choice.choice_id,
  name: choice.translation[languageId]?.name ?? '',
  translation: choice.translation,
  orderingModeData: choice.orderingModeData,
  ordering_modes: choice.ordering_modes,
  addonGroupChoiceTranslation: group.translation,
  choicePrice: readNumber(choice.price),
  group_name: group.translation[languageId]?.group_name ?? '',
});

/** The chosen add-ons by group, in rising order of the group ids. Nothing else in a customisation is a list. */
export const choicesByGroup = (selection: AddonSelection) =>
  Object.entries(selection).filter(
    (member: [string, unknown]): member is [groupId: string, choices: SelectedAddonChoice[]] =>
      Array.isArray(member[1]) && member[1].length > 0,
  );

/** What the chosen add-ons of one unit cost together. */
export const calculateAddonAmount = (selection: AddonSelection) =>
  choicesByGroup(selection)
    .flatMap(([, choices]) => choices)
    .reduce(
      (sum, { choicePrice, orderingModeData: mode }) => sum + (readNumber(choicePrice) || readNumber(mode?.price)),
      0,
    );

export const getInStockAddonChoices = ({ choices }: AddonGroupView) => choices.filter(({ in_stock }) => in_stock);

/** What a new customisation starts with: as many choices as each group demands, the first in stock. */
export const getDefaultAddonsSelection = (groups: AddonGroupView[], languageId: number): AddonSelection =>
  Object.fromEntries(
    groups.flatMap((group) => {
      const { addon_id, min_addons, max_addons } = group;
      const wanted = max_addons === 1 ? Math.min(min_addons ?? 0, 1) : (min_addons ?? 0);
      const choices = getInStockAddonChoices(group).slice(0, wanted);
      return choices.length > 0
        ? [[addon_id, choices.map((choice) => formateNewAddonChoice(choice, group, languageId))]]
        : [];
    }),
  );
