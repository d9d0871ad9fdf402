import { readNumber } from '@/constants/readNumber';
import type { CartItemCustomization, SelectedAddonChoice } from '@/constants/records/cart';
import type { AddonChoiceView, AddonGroupView } from '@/constants/records/menuViews';

/** The selected add-ons by group. Also used for customisations in the cart, which have other fields as well. */
export type AddonSelection = CartItemCustomization;

/** Includes the names in the guest's language, because the cart compares them to find equal customisations. */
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

/** The selected add-ons, sorted by group id. Skips the other fields of a customisation, none of which is a list. */
export const choicesByGroup = (selection: AddonSelection) =>
  Object.entries(selection).filter(
    (member: [string, unknown]): member is [groupId: string, choices: SelectedAddonChoice[]] =>
      Array.isArray(member[1]) && member[1].length > 0,
  );

/** The total price of the selected add-ons for one unit. */
export const calculateAddonAmount = (selection: AddonSelection) =>
  choicesByGroup(selection)
    .flatMap(([, choices]) => choices)
    .reduce(
      (sum, { choicePrice, orderingModeData: mode }) => sum + (readNumber(choicePrice) || readNumber(mode?.price)),
      0,
    );

export const getInStockAddonChoices = ({ choices }: AddonGroupView) => choices.filter(({ in_stock }) => in_stock);

/** Preselects as many choices as each group requires, starting with the first in stock. */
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
