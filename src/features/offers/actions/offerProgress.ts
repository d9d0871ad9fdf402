import type { ApplicableOffer } from '@/constants/records/offer';
import { actionDispatcher } from '@/store/actionDispatcher';
import {
  selectCurrencySymbol,
  selectKeyToOrderIn,
  selectModeToOrderIn,
  selectOutletId,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectActiveCategoryId } from '@/store/slices/categoriesState';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { celebrate, freeDeliveryStep, isInCategory, stepsTo } from '../rules/offerProgress';
import { fetchOfferListForSuggestion } from './fetchOfferListForSuggestion';

/** Asks what the cart is on its way to, as soon as something of the category on screen is in it. */
export const askForSteps = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const outletId = selectOutletId(state);
  const activeCategoryId = selectActiveCategoryId(state);
  const items = selectCartItems(state);
  if (!outletId || activeCategoryId === null) return;
  if (!Object.values(items).some((entry) => isInCategory(entry, activeCategoryId))) return;
  const question = {
    updatedcartItems: items,
    orderingModeId: selectModeToOrderIn(state)?.orderingModeId,
    outletId,
    userDeviceId: selectUserDeviceId(state),
    categoryIds: [activeCategoryId],
  };
  void dispatch(fetchOfferListForSuggestion(question));
};

/** Remembers which of the steps were celebrated. True: one has just been unlocked. */
const shouldAnimationRender =
  (steps: ApplicableOffer[]): AppThunk<boolean> =>
  (dispatch, getState) => {
    const { offerState, categoriesState } = getState();
    const { hasAnimated, isCelebrating } = celebrate(steps, {
      hasAnimated: offerState.hasAnimated,
      wasDecrement: categoriesState.updateQuantityType === 'decrement',
    });
    if (hasAnimated !== offerState.hasAnimated) dispatch(actionDispatcher('SET_ANIMATED_OFFERS', hasAnimated));
    return isCelebrating;
  };

const setSteps =
  (steps: ApplicableOffer[]): AppThunk<boolean> =>
  (dispatch) => {
    const isCelebrating = dispatch(shouldAnimationRender(steps));
    dispatch(actionDispatcher('SET_APPLICABLE_OFFERS', steps));
    return isCelebrating;
  };

/** Where the server suggests nothing, free delivery is the aim. Where that is none either, nothing old stays. */
const setApplicableDeliveryOffers =
  (cartTotal: number): AppThunk<boolean> =>
  (dispatch, getState) => {
    const state = getState();
    const step = freeDeliveryStep({
      cartTotal,
      currencySymbol: selectCurrencySymbol(state),
      mode: selectKeyToOrderIn(state),
      settings: selectSelectedOutlet(state)?.settings,
    });
    return dispatch(setSteps(step ? [step] : []));
  };

/** Builds the steps anew, after a change of the cart or of what the server suggests. True: one has just been unlocked. */
export const buildSteps =
  (cartTotal: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { suggestedOffer } = state.offerState;
    if (suggestedOffer.length === 0) return dispatch(setApplicableDeliveryOffers(cartTotal));
    return dispatch(setSteps(stepsTo(suggestedOffer, selectActiveCategoryId(state), selectCartItems(state))));
  };
