import type { AddonGroupView } from '@/constants/records/menuViews';
import type { Customisation } from './customisation';
import { getChoiceSelectionStatement } from './groupRules';

type Label = (key: string, fallback?: string) => string;

const nameOf = ({ translation }: AddonGroupView, languageId: number) => translation[languageId]?.group_name ?? '';

/** One error for each group, starting with those that have too many choices. */
export const groupErrorTexts = (customisation: Customisation, languageId: number, label: Label) => {
  const { minimumAddonGroupErrors, maximumAddonGroupErrors } = customisation;
  const tooMany = label('maximum_choice_error', 'too many options');
  const tooFew = label('minimum_choice_error', 'too few options');
  const errorText = (group: AddonGroupView, problem: string) =>
    `${label('error', 'Error for')} ${nameOf(group, languageId)}: ${problem}`;
  return [
    ...Object.values(maximumAddonGroupErrors).map((group) => errorText(group, tooMany)),
    ...Object.values(minimumAddonGroupErrors).map((group) => errorText(group, tooFew)),
  ];
};

/**
 * Tells guests who try to add the dish what is wrong, but only for one group: the last one with too many choices or, if
 * there is none, the last one with too few. `undefined` if nothing is wrong.
 */
export const errorTextOnAdd = (customisation: Customisation, languageId: number, label: Label) => {
  const { minimumAddonGroupErrors, maximumAddonGroupErrors } = customisation;
  const wrongGroups = [...Object.values(minimumAddonGroupErrors), ...Object.values(maximumAddonGroupErrors)];
  const group = wrongGroups.at(-1);
  return group && `${getChoiceSelectionStatement(group, label)} from ${nameOf(group, languageId)}`;
};
