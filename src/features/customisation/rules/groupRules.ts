import type { AddonGroupView } from '@/constants/records/menuViews';
import { setFirstCharacterCapital } from '@/ui/text/textCase';

type Label = (key: string, fallback?: string) => string;
type Limits = Pick<AddonGroupView, 'min_addons' | 'max_addons'>;

/** True if guests must choose exactly one option, so that a tap replaces the previous choice. */
export const isSingleChoice = ({ min_addons, max_addons }: Limits) => min_addons === 1 && max_addons === 1;

const limitsText = (group: Limits, label: Label) => {
  const { min_addons: min, max_addons: max } = group;
  if (isSingleChoice(group)) return label('please_select_any_one_option', 'Please select any one option');
  const options = label('options', 'option(s)');
  if (!min) return `${label('you_can_select_up_to', 'You can select upto')} ${max} ${options}`;
  const atLeast = `${label('please_select_at_lease', 'Please select atleast')} ${min}`;
  return max ? `${atLeast} and upto ${max} ${options}` : `${atLeast} ${options}`;
};

/** Tells guests how many choices they can make in a group. `undefined` if there is no limit. */
export const getChoiceSelectionStatement = (group: Limits, label: Label) => {
  const { min_addons: min, max_addons: max } = group;
  if (!min && !max) return undefined;
  return setFirstCharacterCapital(limitsText(group, label));
};
