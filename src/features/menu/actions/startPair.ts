import type { ServerId } from '@/constants/records/values';
import { navigationRef } from '@/shell/navigationRef';
import {
  setCoupledOfferItems,
  setIsBogoOfferApplidInCoupledModal,
  setShowAddedWithAnimation,
  toggleCoupledOfferModal,
} from '@/store/setters/modals';
import type { PricedItem } from '@/store/slices/modals/itemModals';
import { selectCoupledOfferItems } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';
import { setActiveCategoryId } from './setActiveCategoryId';

export const openCategoryScreen = () => {
  if (navigationRef.isReady()) navigationRef.navigate('category-detail-screen', undefined, { pop: true });
};

/** In a category of "buy one, get one" the second dish comes from the same list. */
export const startBogoPair =
  (item: PricedItem): AppThunk =>
  (dispatch) => {
    dispatch(setCoupledOfferItems(item));
    dispatch(setIsBogoOfferApplidInCoupledModal(true));
    dispatch(setShowAddedWithAnimation(true));
    dispatch(toggleCoupledOfferModal(true));
  };

/** Takes the guest to the category from which the second dish comes, with the sheet that waits for it. */
export const startPair =
  (item: PricedItem, secondaryCategoryId: ServerId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(setCoupledOfferItems(item));
    // Nothing else takes back what an earlier pair has set.
    dispatch(setIsBogoOfferApplidInCoupledModal(false));
    await dispatch(setActiveCategoryId(secondaryCategoryId));
    // A category that is lost has ended the pair.
    if (!selectCoupledOfferItems(getState())) return;
    openCategoryScreen();
    dispatch(toggleCoupledOfferModal(true));
  };
