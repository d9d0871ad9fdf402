import { type ComponentRef, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { HomeScreenCart } from '@/features/checkout/components/HomeScreenCart';
import { useServiceState } from '@/features/menu/components/useServiceState';
import { useBriefLoading } from '@/shell/waitAtMost';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { OrderRibbons } from './ribbons/OrderRibbons';
import { PaidCartRibbons } from './ribbons/PaidCartRibbons';

const selectIsHidden = ({ applicationState }: RootState) =>
  applicationState.isLoadingNearestOutLet || applicationState.doNotShowBottomTabAccessories;
/** Says whether banners, categories or both are still loading. Empty once both have loaded. */
const selectLoading = ({ offersBannersState, categoriesState }: RootState) =>
  [offersBannersState.isLoadingBannerList && 'banners', categoriesState.isLoadingCategoryList && 'categories']
    .filter(Boolean)
    .join();

/** Shown above home's tab bar: the guest's orders and, while they can order, their cart. */
export const BottomTabAccessories = () => {
  const isHidden = useAppSelector(selectIsHidden);
  const loading = useAppSelector(selectLoading);
  const isLoading = useBriefLoading(loading !== '');
  const isOpen = useServiceState() === 'open';
  const strip = useRef<ComponentRef<typeof View>>(null);
  if (isHidden || isLoading) return null;
  return (
    <View ref={strip} style={styles.strip}>
      <PaidCartRibbons />
      <OrderRibbons />
      {isOpen && (
        <View style={styles.cart}>
          <HomeScreenCart strip={strip} />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  strip: { pointerEvents: 'box-none' },
  cart: { marginHorizontal: 15, pointerEvents: 'box-none' },
});
