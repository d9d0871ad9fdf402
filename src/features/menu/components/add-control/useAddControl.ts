import { Fragment } from 'react';
import { useLabel } from '@/shell/label';
import { useHasBeen } from '@/shell/useHasBeen';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectQuantityOf } from '@/store/slices/cartState';
import { PressGuard } from '@/ui/layout/PressGuard';
import { handleAddBtn } from '../../actions/handleAddBtn';
import { onPressWhileClosed } from '../../actions/onPressWhileClosed';
import { onQuantityUpdate } from '../../actions/onQuantityUpdate';
import { type DishCard, isCustomisable } from '../../rules/addDecision';
import type { Direction } from '../../rules/stepperStep';
import { readAddControlState } from '../../selectors/readAddControlState';
import { useServiceState } from '../useServiceState';

/**
 * The state and handlers of an add control. Only selects plain values of its own dish, and reads everything else when
 * it is pressed, so that a change in the cart only re-renders one control.
 */
export const useAddControl = (card: DishCard) => {
  const { foodItem } = card;
  const dispatch = useAppDispatch();
  const label = useLabel();
  const service = useServiceState();
  const isClosed = service !== 'open';
  const controlState = useAppSelector((state) => readAddControlState(state, card, service));
  const quantity = useAppSelector(selectQuantityOf(foodItem.id));
  const wasInCart = useHasBeen(quantity > 0);
  const title = useAppSelector((state) => foodItem.translation[selectLanguageId(state)]?.title);
  const add = () => void dispatch(handleAddBtn(card));

  return {
    state: controlState,
    quantity,
    /** True if guests can't order at the moment, because the outlet or the selected ordering mode is closed. */
    isClosed,
    /** Contains the dish's title, so that screen reader users can tell the "Add" buttons apart. */
    addLabel: [label('addButton', 'Add'), title].join(' '),
    /** "Add" replaces "−" when the last unit is removed. The guard ignores a press that was still meant for "−". */
    AddFrame: wasInCart ? PressGuard : Fragment,
    isCustomisable: isCustomisable(foodItem),
    onPressAdd: () => {
      if (isClosed) void dispatch(onPressWhileClosed(add));
      // Let the button react to the press first, because adding a dish can block the app for a moment.
      else requestAnimationFrame(add);
    },
    onPressClosedStepper: () => void dispatch(onPressWhileClosed()),
    onQuantityUpdate: (direction: Direction) => void dispatch(onQuantityUpdate({ ...card, direction })),
  };
};
