import type { ApplicableOffer } from '@/constants/records/offer';
import { actionDispatcher } from '@/store/actionDispatcher';
import {
  selectCurrencySymbol,
  selectModeKeyToOrderIn,
  selectModeToOrderIn,
  selectOutletId,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectActiveCategoryId } from '@/store/slices/categoriesState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { celebrationOf, freeDeliveryStep, isInCategory, visibleSteps } from '../rules/offerProgress';
import { fetchOfferListForSuggestion } from './fetchOfferListForSuggestion';

/** Loads the next offers for the category on screen, but only if the cart has a dish from that category. */
export const fetchCategorySuggestions = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const outletId = selectOutletId(state);
  const activeCategoryId = selectActiveCategoryId(state);
  const items = selectCartItems(state);
  if (!outletId || activeCategoryId === null) return;
  if (!Object.values(items).some((entry) => isInCategory(entry, activeCategoryId))) return;
  const query = {
    updatedcartItems: items,
    orderingModeId: selectModeToOrderIn(state)?.orderingModeId,
    outletId,
    userDeviceId: selectUserDeviceId(state),
    categoryIds: [activeCategoryId],
  };
  void dispatch(fetchOfferListForSuggestion(query));
};

/** Remembers which offers have been celebrated with an animation. Returns true if one has just been unlocked. */
const shouldAnimationRender =
  (steps: ApplicableOffer[]): AppThunk<boolean> =>
  (dispatch, getState) => {
    const { offerState, categoriesState } = getState();
    const { hasAnimated, isCelebrating } = celebrationOf(steps, {
      hasAnimated: offerState.hasAnimated,
      wasDecrement: categoriesState.updateQuantityType === 'decrement',
    });
    dispatch(actionDispatcher('SET_ANIMATED_OFFERS', hasAnimated));
    return isCelebrating;
  };

/** Stores the offers that are shown as steps. Returns true if a step has just been unlocked. */
const setSteps =
  (steps: ApplicableOffer[]): AppThunk<boolean> =>
  (dispatch) => {
    const isCelebrating = dispatch(shouldAnimationRender(steps));
    dispatch(actionDispatcher('SET_APPLICABLE_OFFERS', steps));
    return isCelebrating;
  };

/** Used if the server suggests no offers. The only possible step is then free delivery. */
const setApplicableDeliveryOffers =
  (cartTotal: number): AppThunk<boolean> =>
  (dispatch, getState) => {
    const state = getState();
    const step = freeDeliveryStep({
      cartTotal,
      currencySymbol: selectCurrencySymbol(state),
      mode: selectModeKeyToOrderIn(state),
      settings: selectSelectedOutlet(state)?.settings,
    });
    return dispatch(setSteps(step ? [step] : []));
  };

/**
 * Updates the steps towards offers after a change to the cart or to the server's suggestions. Resolves to true if an
 * offer has just been unlocked. The action is asynchronous only because effects mustn't set state directly.
 */
export const updateOfferProgress =
  (cartTotal: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { suggestedOffer } = state.offerState;
    if (suggestedOffer.length === 0) return dispatch(setApplicableDeliveryOffers(cartTotal));
    return dispatch(setSteps(visibleSteps(suggestedOffer, selectActiveCategoryId(state), selectCartItems(state))));
  };
