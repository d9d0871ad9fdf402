import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HomeScreenCart } from '@/features/checkout/components/HomeScreenCart';
import { checkIsOrderingModeOff, checkIsOutletOff } from '@/features/outlets/rules/checkIsOff';
import { useSoon } from '@/shell/soon';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedOrderingMode, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { OrderRibbons } from './ribbons/OrderRibbons';
import { PaidCartRibbons } from './ribbons/PaidCartRibbons';

const selectIsHidden = ({ applicationState }: RootState) =>
  applicationState.isLoadingNearestOutLet || applicationState.doNotShowBottomTabAccessories;
/** What the page below still waits for. */
const selectLoading = ({ offersBannersState, categoriesState }: RootState) =>
  [offersBannersState.isLoadingBannerList && 'banners', categoriesState.isLoadingCategoryList && 'categories']
    .filter(Boolean)
    .join();

/** Asked again whenever something has loaded, but not by the clock. */
const useIsClosed = (occasion: string) => {
  const outlet = useAppSelector(selectSelectedOutlet);
  const mode = useAppSelector(selectSelectedOrderingMode);
  const [known, setKnown] = useState({ occasion: '', isClosed: true });
  if (known.occasion !== occasion) {
    const isClosed = checkIsOutletOff({ outlet }) || checkIsOrderingModeOff({ orderingModeData: mode });
    setKnown({ occasion, isClosed });
  }
  return known.isClosed;
};

/** What stands above the tab bar of home: the guest's orders and their cart. */
export const BottomTabAccessories = () => {
  const isHidden = useAppSelector(selectIsHidden);
  const loading = useAppSelector(selectLoading);
  const isLoading = useSoon(loading !== '');
  const isClosed = useIsClosed(`${isHidden} ${loading}`);
  if (isHidden || isLoading) return null;
  return (
    <View style={styles.strip}>
      <PaidCartRibbons />
      {!isClosed && (
        <>
          <OrderRibbons />
          <View style={styles.cart}>
            <HomeScreenCart />
          </View>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  strip: { pointerEvents: 'box-none' },
  cart: { marginHorizontal: 15, pointerEvents: 'box-none' },
});
