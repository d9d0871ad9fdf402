import type { CartItemCustomization, CartItemEntry } from '@/constants/records/cart';
import { isSameId } from '@/constants/serverValues';
import { indexOfCustomization } from '@/features/cart/rules/checkIsCustomizationExits';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import { editedCustomization } from './cartEditDefaults';

/**
 * Finds a cart line whose choices have changed, for example because an add-on has sold out. Looks for it among the new
 * lines of the same size. If as many lines are new as are gone, assumes that they are in the same order.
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
  return gone.length === added.length ? added[gone.indexOf(edited)] : undefined;
};

/**
 * The index of the edited cart line in its entry. `undefined` for a dish without customisations. Searches for the line,
 * because a response may have moved, changed or removed it while the sheet was open. For the second dish of a pair,
 * uses the index from when the sheet was opened.
 */
export const editedLineIndex = (
  item: ItemToCustomise,
  entry: CartItemEntry | undefined,
): number | 'gone' | undefined => {
  const edited = item.isChildItem ? undefined : editedCustomization(item);
  if (!edited) return item.customizationIndex;
  const customizations = entry?.customizations ?? [];
  const index = indexOfCustomization(edited, customizations);
  if (index >= 0) return index;
  const changedLine = findChangedLine(edited, item.cartItem?.customizations ?? [], customizations);
  return changedLine ? customizations.indexOf(changedLine) : 'gone';
};
