import { Fragment, useState } from 'react';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectQuantityOf } from '@/store/slices/cartState';
import { PressGuard } from '@/ui/layout/PressGuard';
import { pressClosed } from '../../actions/askWhetherOpen';
import { handleAddBtn } from '../../actions/handleAddBtn';
import { onQuantityUpdate } from '../../actions/onQuantityUpdate';
import { type DishCard, type Direction, isCustomisable } from '../../rules/addDecision';
import { readAddControlState } from '../../selectors/readAddControlState';
import { useServiceState } from '../useServiceState';

/**
 * What the add control of a card shows, and what its presses do. It listens to plain values of its own dish: whatever
 * else a press needs is read then, so that a change of the cart draws one control and not all of them.
 */
export const useAddControl = (place: DishCard) => {
  const { foodItem } = place;
  const dispatch = useAppDispatch();
  const service = useServiceState();
  const isClosed = service !== 'open';
  const face = useAppSelector((state) => readAddControlState(state, place, service));
  const quantity = useAppSelector(selectQuantityOf(foodItem.id));
  const [wasInCart, setWasInCart] = useState(false);
  if (quantity > 0 && !wasInCart) setWasInCart(true);
  const title = useAppSelector((state) => foodItem.translation[selectLanguageId(state)]?.title);
  const addLabel = useLabel()('addButton', 'Add');

  return {
    face,
    quantity,
    isClosed,
    /** What screen readers say on "Add": there is one on every card. */
    addLabel: [addLabel, title].join(' '),
    /** "Add" comes where "−" was: who presses until the dish is gone may press once more. */
    AddFrame: wasInCart ? PressGuard : Fragment,
    isCustomisable: isCustomisable(foodItem),
    onPressAdd: () => {
      if (isClosed) void dispatch(pressClosed(() => void dispatch(handleAddBtn(place))));
      else requestAnimationFrame(() => void dispatch(handleAddBtn(place)));
    },
    onPressClosed: () => void dispatch(pressClosed()),
    onQuantityUpdate: (direction: Direction) => void dispatch(onQuantityUpdate({ ...place, direction })),
  };
};
