import { isSameId } from '@/constants/serverValues';
import { getTimingAvailability } from '@/features/outlets/rules/formatTimingAvailability';
import { useLabel } from '@/shell/label';
import { startOfMinute } from '@/shell/useNow';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguageId, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectQuantityOf } from '@/store/slices/cartState';
import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import type { RootState } from '@/store/state';
import { handleAddBtn } from '../../actions/handleAddBtn';
import { onPressDisableQuantityView } from '../../actions/onPressDisableQuantityView';
import { onQuantityUpdate } from '../../actions/onQuantityUpdate';
import { type AddPlace, addFace, type Direction, isCustomisable, pendingCategoryOf } from '../../rules/addDecision';
import { checkIsItemIsNotAvailableWhenOutletIsOn } from '../../rules/checkIsItemIsNotAvailableWhenOutletIsOn';
import { selectIsBogoCategory } from '../../rules/selectIsBogoCategory';
import { useServiceState } from '../useServiceState';

const selectIsJustAdded = (state: RootState, { foodItem }: AddPlace) => {
  if (!state.uiModalsState.isShowAddedWithAnimation) return false;
  const { coupled_item1, coupled_item2 } = selectCoupledOfferItems(state) ?? {};
  return isSameId((coupled_item2 ?? coupled_item1)?.id, foodItem.id);
};

const selectIsLaterThanOutlet = (state: RootState, { foodItem }: AddPlace) =>
  Boolean(
    checkIsItemIsNotAvailableWhenOutletIsOn({
      outletTimingAvailability: getTimingAvailability(selectSelectedOutlet(state) ?? {}, new Date(startOfMinute())),
      foodItem,
      isOutletOff: true,
    }),
  );

/**
 * What the add control of a card shows, and what its presses do. It listens to plain values of its own dish: whatever
 * else a press needs is read then, so that a change of the cart draws one control and not all of them.
 */
export const useAddControl = (place: AddPlace) => {
  const { foodItem, look, categoryId } = place;
  const dispatch = useAppDispatch();
  const service = useServiceState();
  const quantity = useAppSelector(selectQuantityOf(foodItem.id));
  const isPairPending = useAppSelector((state) => Boolean(pendingCategoryOf(selectCoupledOfferItems(state))));
  const isBogoCategory = useAppSelector((state) => selectIsBogoCategory(state, categoryId));
  const isJustAdded = useAppSelector((state) => look !== 'companion' && selectIsJustAdded(state, place));
  const isLaterThanOutlet = useAppSelector(
    (state) => service === 'outlet off' && selectIsLaterThanOutlet(state, place),
  );
  const title = useAppSelector((state) => foodItem.translation[selectLanguageId(state)]?.title);
  const addLabel = useLabel()('addButton', 'Add');
  const isClosed = service !== 'open';

  return {
    quantity,
    isClosed,
    /** What screen readers say on "Add": there is one on every card. */
    addLabel: [addLabel, title].join(' '),
    isCustomisable: isCustomisable(foodItem),
    face: addFace({
      foodItem,
      service,
      quantity,
      isLaterThanOutlet,
      isSoldInPairs: isPairPending || isBogoCategory,
      isJustAdded,
    }),
    onPressAdd: () => {
      if (isClosed) dispatch(onPressDisableQuantityView());
      else requestAnimationFrame(() => void dispatch(handleAddBtn(place)));
    },
    onPressClosed: () => dispatch(onPressDisableQuantityView()),
    onQuantityUpdate: (direction: Direction) => void dispatch(onQuantityUpdate({ ...place, direction })),
  };
};
