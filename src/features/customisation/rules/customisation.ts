import { omit } from 'es-toolkit/object/omit';
import type { AddonChoiceView, AddonGroupView, VariantOptionView } from '@/constants/records/menuViews';
import type { VariantGroupView } from '@/constants/records/menu';
import { isSameId } from '@/constants/serverValues';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import { type AddonSelection, formateNewAddonChoice, getDefaultAddonsSelection } from './addonChoices';
import {
  getDefaultAddonsSelectionForCartItemUpdate,
  getDefaultVariantsSelectionForCartItemUpdate,
} from './cartEditDefaults';
import { getFirstInStockVariant } from './getFirstInStockVariant';

type GroupErrors = { [addonGroupId: string]: AddonGroupView };

/** What the guest has chosen for a dish so far, and which groups have too few or too many choices. */
export interface Customisation {
  item: ItemToCustomise;
  selectedVariant?: VariantOptionView;
  selectedVariantGroup?: VariantGroupView<VariantOptionView>;
  selectedAddOnsByGroup: AddonSelection;
  minimumAddonGroupErrors: GroupErrors;
  maximumAddonGroupErrors: GroupErrors;
}

export const addonGroupsOf = ({ item, selectedVariant }: Customisation) =>
  item.variants.length > 0 ? (selectedVariant?.addons ?? []) : item.addon_groups;

/** The add-ons of the edited cart line. Empty for a new dish, and if the guest has chosen another variant. */
const choicesOfEditedLine = ({ item, selectedVariant }: Customisation): AddonSelection => {
  const line = getDefaultVariantsSelectionForCartItemUpdate(item);
  if (line.selectedVariant?.id !== selectedVariant?.id) return {};
  // The line's id and free quantity aren't choices. `customisedItem` adds them again.
  return omit(getDefaultAddonsSelectionForCartItemUpdate(item), ['cart_item_id', 'promotional_quantity']);
};

const withDefaultChoices = (customisation: Customisation, languageId: number): Customisation => {
  const choices = choicesOfEditedLine(customisation);
  const hasChoices = Object.keys(choices).length > 0;
  const selectedAddOnsByGroup = hasChoices
    ? choices
    : getDefaultAddonsSelection(addonGroupsOf(customisation), languageId);
  return { ...customisation, selectedAddOnsByGroup };
};

const nothingChosen = { selectedAddOnsByGroup: {}, minimumAddonGroupErrors: {}, maximumAddonGroupErrors: {} };

export const startCustomisation = (item: ItemToCustomise, languageId: number): Customisation => {
  const line = getDefaultVariantsSelectionForCartItemUpdate(item);
  const first = getFirstInStockVariant(item.variants);
  // The line's variant may no longer be on the menu.
  const variant = line.selectedVariant
    ? { selectedVariant: line.selectedVariant, selectedVariantGroup: line.variantGroup }
    : { selectedVariant: first.firstInStockVariant, selectedVariantGroup: first.firstInStockVariantGroup };
  return withDefaultChoices({ item, ...variant, ...nothingChosen }, languageId);
};

export const chooseVariant = (
  customisation: Customisation,
  selectedVariant: VariantOptionView,
  languageId: number,
): Customisation =>
  selectedVariant.id === customisation.selectedVariant?.id
    ? customisation
    : withDefaultChoices({ ...customisation, selectedVariant, ...nothingChosen }, languageId);

const withChoices = (selection: AddonSelection, { addon_id }: AddonGroupView, choices: AddonSelection[number]) =>
  choices.length > 0 ? { ...selection, [addon_id]: choices } : omit(selection, [Number(addon_id)]);

const withError = (errors: GroupErrors, group: AddonGroupView, isWrong: boolean): GroupErrors => {
  const id = String(group.addon_id);
  if (isWrong) return { ...errors, [id]: group };
  return id in errors ? omit(errors, [id]) : errors;
};

/** Replaces the group's previous choice. */
export const chooseOnly = (
  customisation: Customisation,
  choice: AddonChoiceView,
  group: AddonGroupView,
  languageId: number,
): Customisation => ({
  ...customisation,
  selectedAddOnsByGroup: {
    ...customisation.selectedAddOnsByGroup,
    [group.addon_id]: [formateNewAddonChoice(choice, group, languageId)],
  },
});

const choicesIn = (selection: AddonSelection, { addon_id }: AddonGroupView) => selection[Number(addon_id)] ?? [];

export const isChosen = (selection: AddonSelection, group: AddonGroupView, { choice_id }: AddonChoiceView) =>
  choicesIn(selection, group).some((chosen) => isSameId(chosen.choice_id, choice_id));

/**
 * Selects or deselects a choice, but never exceeds the group's maximum. Records an error if the guest tries to select
 * too many choices or leaves too few.
 */
export const toggleChoice = (
  customisation: Customisation,
  choice: AddonChoiceView,
  group: AddonGroupView,
  languageId: number,
): Customisation => {
  const { selectedAddOnsByGroup, minimumAddonGroupErrors, maximumAddonGroupErrors } = customisation;
  const selected = choicesIn(selectedAddOnsByGroup, group);
  const choices = isChosen(selectedAddOnsByGroup, group, choice)
    ? selected.filter(({ choice_id }) => !isSameId(choice_id, choice.choice_id))
    : [...selected, formateNewAddonChoice(choice, group, languageId)];
  // A maximum of 0 means that there is none.
  const isTooMany = choices.length > (group.max_addons || Infinity);
  const isTooFew = choices.length < (group.min_addons ?? 0);
  return {
    ...customisation,
    minimumAddonGroupErrors: withError(minimumAddonGroupErrors, group, isTooFew),
    maximumAddonGroupErrors: withError(maximumAddonGroupErrors, group, isTooMany),
    selectedAddOnsByGroup: isTooMany ? selectedAddOnsByGroup : withChoices(selectedAddOnsByGroup, group, choices),
  };
};

/**
 * Removes the errors about too many choices. Call this once the guest has had time to read them. The extra choices were
 * never selected, so the guest has nothing to fix.
 */
export const forgetMaximumErrors = (customisation: Customisation): Customisation => ({
  ...customisation,
  maximumAddonGroupErrors: {},
});

export const hasErrors = ({ minimumAddonGroupErrors, maximumAddonGroupErrors }: Customisation) =>
  Object.keys({ ...minimumAddonGroupErrors, ...maximumAddonGroupErrors }).length > 0;
