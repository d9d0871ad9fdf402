import type { OrderingModeTab } from '@/constants/records/outlet';
import { updateCartOnChangeOutletConfig } from '@/features/cart/actions/updateCartOnChangeOutletConfig';
import { filterBestSellerItemsDetail, filterFeaturedItemsDetail } from '@/features/menu/actions/homeItems';
import { updateDataOnTabChange } from '@/features/outlets/actions/updateDataOnTabChange';
import { setDoNotShowBottomTabAccessories, setSelectedDeliveryOption } from '@/store/setters/application';
import type { AppThunk } from '@/store/thunk';

/** Selects an ordering mode, and updates home's dishes and the cart for it. */
export const switchOrderingMode =
  (tab: OrderingModeTab): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setSelectedDeliveryOption(tab.internalName));
    dispatch(setDoNotShowBottomTabAccessories(false));
    await dispatch(
      updateDataOnTabChange({ data: tab, newRestaurantOrderingMode: tab.restaurantOrderingMode ?? tab.key }),
    );
    if (tab.isStatic) return;
    void dispatch(filterFeaturedItemsDetail());
    void dispatch(filterBestSellerItemsDetail());
    await dispatch(updateCartOnChangeOutletConfig());
  };
