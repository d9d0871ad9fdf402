import { type ComponentRef, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { HomeScreenCart } from '@/features/checkout/components/HomeScreenCart';
import { useServiceState } from '@/features/menu/components/useServiceState';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { OrderRibbons } from './ribbons/OrderRibbons';
import { PaidCartRibbons } from './ribbons/PaidCartRibbons';

const selectIsHidden = ({ applicationState }: RootState) =>
  applicationState.isLoadingNearestOutLet || applicationState.doNotShowBottomTabAccessories;

const selectIsHomeLoading = ({ offersBannersState, categoriesState }: RootState) =>
  offersBannersState.isLoadingBannerList || categoriesState.isLoadingCategoryList;

/** Shown above home's tab bar: the guest's orders and, while they can order, their cart. */
export const BottomTabAccessories = () => {
  const isHidden = useAppSelector(selectIsHidden);
  const isLoading = useBriefLoading(useAppSelector(selectIsHomeLoading));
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
