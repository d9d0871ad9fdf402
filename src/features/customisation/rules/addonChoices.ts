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

/** Tells add-on groups from the other fields of a customisation, none of which is a list. */
const isGroupWithChoices = (field: [string, unknown]): field is [groupId: string, choices: SelectedAddonChoice[]] =>
  Array.isArray(field[1]) && field[1].length > 0;

/** The selected add-ons by group. The lowest group id comes first, because JavaScript sorts keys that are integers. */
export const choicesByGroup = (selection: AddonSelection) => Object.entries(selection).filter(isGroupWithChoices);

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
      const required = min_addons ?? 0;
      // If the group allows only one choice, preselect only one, even if its minimum is higher.
      const preselected = max_addons === 1 ? Math.min(required, 1) : required;
      const choices = getInStockAddonChoices(group).slice(0, preselected);
      return choices.length > 0
        ? [[addon_id, choices.map((choice) => formateNewAddonChoice(choice, group, languageId))]]
        : [];
    }),
  );
