import { partition } from 'es-toolkit/array/partition';
import { readNumber } from '@/constants/readNumber';
import type { AddonChoice } from '@/constants/records/menu';
import type { AddonChoiceView } from '@/constants/records/menuViews';
import type { ServerId } from '@/constants/records/values';
import { type ModeTab, modeDataOf } from './inMode';
import { inSequence } from './inSequence';
import type { MenuIndex } from './menuIndex';
import { translationOf } from './translationOf';

const choiceView = (index: MenuIndex, tab: ModeTab, choice: AddonChoice): AddonChoiceView | undefined => {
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
export const filterAddonsGroupChoices = (index: MenuIndex, tab: ModeTab, groupId: ServerId): AddonChoiceView[] => {
  const choices = index.choicesOf(groupId).flatMap((choice) => choiceView(index, tab, choice) ?? []);
  const [inStock, soldOut] = partition(choices, (choice) => Boolean(choice.in_stock));
  return [...inSequence(inStock), ...soldOut];
};
