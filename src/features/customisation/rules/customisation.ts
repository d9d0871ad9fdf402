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

/** A line of the cart keeps its own choices for as long as its variant stays. A new dish has none. */
const lineChoices = ({ item, selectedVariant }: Customisation): AddonSelection => {
  const line = getDefaultVariantsSelectionForCartItemUpdate(item);
  if (line.selectedVariant?.id !== selectedVariant?.id) return {};
  // What the server calls the line is not a choice. `customisedItem` adds it again.
  return omit(getDefaultAddonsSelectionForCartItemUpdate(item), ['cart_item_id', 'promotional_quantity']);
};

const withDefaultChoices = (customisation: Customisation, languageId: number): Customisation => {
  const choices = lineChoices(customisation);
  const hasChoices = Object.keys(choices).length > 0;
  const selectedAddOnsByGroup = hasChoices
    ? choices
    : getDefaultAddonsSelection(addonGroupsOf(customisation), languageId);
  return { ...customisation, selectedAddOnsByGroup };
};

const noChoices = { selectedAddOnsByGroup: {}, minimumAddonGroupErrors: {}, maximumAddonGroupErrors: {} };

export const startCustomisation = (item: ItemToCustomise, languageId: number): Customisation => {
  const line = getDefaultVariantsSelectionForCartItemUpdate(item);
  const first = getFirstInStockVariant(item.variants);
  // The menu may have lost the line's variant since it was chosen.
  const variant = line.selectedVariant
    ? { selectedVariant: line.selectedVariant, selectedVariantGroup: line.variantGroup }
    : { selectedVariant: first.firstInStockVariant, selectedVariantGroup: first.firstInStockVariantGroup };
  return withDefaultChoices({ item, ...variant, ...noChoices }, languageId);
};

export const chooseVariant = (
  customisation: Customisation,
  selectedVariant: VariantOptionView,
  languageId: number,
): Customisation =>
  selectedVariant.id === customisation.selectedVariant?.id
    ? customisation
    : withDefaultChoices({ ...customisation, selectedVariant, ...noChoices }, languageId);

const withGroup = (selection: AddonSelection, { addon_id }: AddonGroupView, choices: AddonSelection[number]) =>
  choices.length > 0 ? { ...selection, [addon_id]: choices } : omit(selection, [Number(addon_id)]);

const marked = (errors: GroupErrors, group: AddonGroupView, isWrong: boolean): GroupErrors => {
  const id = String(group.addon_id);
  if (isWrong) return { ...errors, [id]: group };
  return id in errors ? omit(errors, [id]) : errors;
};

/** The single choice of its group. */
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

/** Ticks a choice or takes the tick away. One beyond the group's maximum is not taken, one too few is. */
export const toggleChoice = (
  customisation: Customisation,
  choice: AddonChoiceView,
  group: AddonGroupView,
  languageId: number,
): Customisation => {
  const { selectedAddOnsByGroup, minimumAddonGroupErrors, maximumAddonGroupErrors } = customisation;
  const held = choicesIn(selectedAddOnsByGroup, group);
  const choices = isChosen(selectedAddOnsByGroup, group, choice)
    ? held.filter(({ choice_id }) => !isSameId(choice_id, choice.choice_id))
    : [...held, formateNewAddonChoice(choice, group, languageId)];
  const isTooMany = Boolean(group.max_addons) && choices.length > (group.max_addons ?? 0);
  const isTooFew = choices.length < (group.min_addons ?? 0);
  return {
    ...customisation,
    minimumAddonGroupErrors: marked(minimumAddonGroupErrors, group, isTooFew),
    maximumAddonGroupErrors: marked(maximumAddonGroupErrors, group, isTooMany),
    selectedAddOnsByGroup: isTooMany ? selectedAddOnsByGroup : withGroup(selectedAddOnsByGroup, group, choices),
  };
};

/** The choices too many were never taken, so nothing stays wrong once the guest has read why. */
export const forgetMaximumErrors = (customisation: Customisation): Customisation => ({
  ...customisation,
  maximumAddonGroupErrors: {},
});

export const hasErrors = ({ minimumAddonGroupErrors, maximumAddonGroupErrors }: Customisation) =>
  Object.keys({ ...minimumAddonGroupErrors, ...maximumAddonGroupErrors }).length > 0;
