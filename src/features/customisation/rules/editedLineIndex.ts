import type { CartItemCustomization, CartItemEntry } from '@/constants/records/cart';
import { isSameId } from '@/constants/serverValues';
import { indexOfCustomization } from '@/features/cart/rules/checkIsCustomizationExits';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import { editedCustomization } from './cartEditDefaults';

/**
 * Finds a cart line whose choices have changed, for example because an add-on has sold out. Looks for it among the new
 * lines of the same size. If as many lines are new as are gone, assumes that they are in the same order:
 *
 *     before: large with olives, large with ham, large plain
 *     now:    large plain, large with onions, large with corn
 *
 * "Large with ham" is the second line that is gone, so it has become the second new one, "large with corn".
 */
const findChangedLine = (
  edited: CartItemCustomization,
  before: CartItemCustomization[],
  now: CartItemCustomization[],
) => {
  const isSameSize = ({ variant_information: size }: CartItemCustomization) =>
    isSameId(size?.variant_id, edited.variant_information?.variant_id);
  const gone = before.filter((line) => isSameSize(line) && indexOfCustomization(line, now) < 0);
  const added = now.filter((line) => isSameSize(line) && indexOfCustomization(line, before) < 0);
  if (gone.length !== added.length) return undefined;
  // `edited` is itself one of the lines in `before`, so `indexOf` finds it.
  return added[gone.indexOf(edited)];
};

/**
 * The index of the edited cart line in its entry, or "gone" if the line can't be found, because a response has changed
 * the cart while the sheet was open. `undefined` for a dish without customisations.
 */
export const editedLineIndex = (
  item: ItemToCustomise,
  entry: CartItemEntry | undefined,
): number | 'gone' | undefined => {
  const indexWhenOpened = item.customizationIndex;
  const isSecondOfPair = item.isChildItem;
  if (isSecondOfPair) return indexWhenOpened;
  const edited = editedCustomization(item);
  if (!edited) return indexWhenOpened;

  // A response may have moved the line or changed its choices.
  const customizations = entry?.customizations ?? [];
  const index = indexOfCustomization(edited, customizations);
  if (index >= 0) return index;
  const changedLine = findChangedLine(edited, item.cartItem?.customizations ?? [], customizations);
  return changedLine ? customizations.indexOf(changedLine) : 'gone';
};
