import type { MenuItemView } from '@/constants/records/menuViews';
import { isSameId } from '@/constants/serverValues';
import { getTimingAvailability } from '@/features/outlets/rules/formatTimingAvailability';
import { startOfMinute } from '@/shell/useNow';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectQuantityOf } from '@/store/slices/cartState';
import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import type { RootState } from '@/store/state';
import { addControlState, type DishCard, partnerCategoryIdOf } from '../rules/addDecision';
import { checkIsItemIsNotAvailableWhenOutletIsOn } from '../rules/checkIsItemIsNotAvailableWhenOutletIsOn';
import type { ServiceState } from '../rules/serviceState';
import { readServiceState } from './readServiceState';
import { selectIsBogoDish } from './selectIsBogoDish';

const selectIsJustAdded = (state: RootState, { id }: MenuItemView) => {
  if (!state.uiModalsState.isShowAddedWithAnimation) return false;
  const { coupled_item1, coupled_item2 } = selectCoupledOfferItems(state) ?? {};
  return isSameId((coupled_item2 ?? coupled_item1)?.id, id);
};

const selectIsUnavailableAtOpening = (state: RootState, foodItem: MenuItemView) =>
  Boolean(
    checkIsItemIsNotAvailableWhenOutletIsOn({
      outletTimingAvailability: getTimingAvailability(selectSelectedOutlet(state) ?? {}, new Date(startOfMinute())),
      foodItem,
      isOutletOff: true,
    }),
  );

/**
 * What a card's add control shows now. Components pass in `service`, because the outlet may close without any change in
 * the store.
 */
export const readAddControlState = (
  state: RootState,
  { foodItem, kind }: DishCard,
  service: ServiceState = readServiceState(state),
) => {
  const isChoosingSecondDish = Boolean(partnerCategoryIdOf(selectCoupledOfferItems(state)));
  return addControlState({
    foodItem,
    service,
    quantity: selectQuantityOf(foodItem.id)(state),
    isUnavailableAtOpening: service === 'outlet off' && selectIsUnavailableAtOpening(state, foodItem),
    isAddedToPair: isChoosingSecondDish || selectIsBogoDish(state, foodItem),
    isJustAdded: kind !== 'companion' && selectIsJustAdded(state, foodItem),
  });
};
