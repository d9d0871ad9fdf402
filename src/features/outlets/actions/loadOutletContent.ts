import { fetchBillPaymentOffers } from '@/features/dine-in/actions/fetchBillPaymentOffers';
import { fetchBannerList } from '@/features/home/actions/fetchBannerList';
import { loadMenu } from '@/features/menu/actions/loadMenu';
import type { AppThunk } from '@/store/thunk';

/** Fetches the selected outlet's banners, menu and bill payment offers. Resolves to true once it has a menu. */
export const loadOutletContent = (): AppThunk<Promise<boolean>> => (dispatch) => {
  void dispatch(fetchBannerList());
  const menuLoaded = dispatch(loadMenu());
  void dispatch(fetchBillPaymentOffers());
  return menuLoaded;
};
