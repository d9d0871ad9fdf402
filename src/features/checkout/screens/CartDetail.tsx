import { useEffect } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { isWholeCartKey } from '@/features/cart/actions/whileCartIsBusy';
import { selectIsCartPriced } from '@/features/cart/selectors/cartSync';
import { useAppSelector } from '@/store/hooks';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { BusyCover } from '@/ui/loaders/BusyCover';
import { appColors } from '@/ui/tokens/colors';
import { headerShadow } from '@/ui/tokens/headerShadow';
import { CartSavingsBanner } from '../components/bill/CartSavingsBanner';
import { CartContent } from '../components/CartContent';
import { CartLoader } from '../components/CartLoader';
import { CartNoInternetView } from '../components/CartNoInternetView';
import { EmptyCartView } from '../components/EmptyCartView';
import { CartFooter } from '../components/footer/CartFooter';
import { CartHeader } from '../components/header/CartHeader';
import { useCartSync } from '../components/useCartSync';
import { useShownCartItems } from '../components/useShownCartItems';

const shadow = headerShadow();
/** Phones keep the last shadow when an animation ends with "none". */
const noShadow = headerShadow(0);
const savingsCard = {
  height: 35,
  marginBottom: 12,
  marginLeft: 15,
  marginRight: 15,
  borderRadius: 8,
  borderWidth: 0.5,
};
/** As high as the card with its margin, so that nothing moves when the card turns into the bar. */
const savingsBar = { height: 47, marginBottom: 0, marginLeft: 0, marginRight: 0, borderRadius: 0, borderWidth: 0 };

/** Once the cart is scrolled, the header casts a shadow and the savings card becomes a bar. */
const useScrollStyles = (isContentLoading: boolean) => {
  const translationY = useSharedValue(0);
  // New content starts at the top.
  useEffect(() => {
    if (isContentLoading) translationY.set(0);
  }, [isContentLoading, translationY]);
  const animatedShadowStyle = useAnimatedStyle(() => ({ boxShadow: translationY.get() < 10 ? noShadow : shadow }));
  const animatedDiscountView = useAnimatedStyle(() =>
    translationY.get() > 45 ? { ...savingsBar, boxShadow: shadow } : { ...savingsCard, boxShadow: noShadow },
  );
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    translationY.set(nativeEvent.contentOffset.y);
  return { animatedShadowStyle, animatedDiscountView, onScroll };
};

export const CartDetail = () => {
  const items = useShownCartItems();
  const isPriced = useAppSelector(selectIsCartPriced);
  const busyKey = useAppSelector(selectBusyKey);
  const isLoadingCart = useAppSelector((state) => state.cartState.isLoadingCart);
  const isApplyingCartOffer = useAppSelector((state) => state.cartState.isApplyingCartOffer);
  // The cart is already empty while its order is about to open.
  const isOrderComing = useAppSelector((state) => state.orderState.isCheckingOrderCreated);
  const { isCartLoading, isOnlineOnFocus, handleAPICallAndLoader, onPressTryAgain } = useCartSync();
  const isShowLoader = isCartLoading || isOrderComing || (isLoadingCart && !busyKey);
  const isContentLoading = isShowLoader || isWholeCartKey(busyKey);
  const { animatedShadowStyle, animatedDiscountView, onScroll } = useScrollStyles(isContentLoading);

  if (Object.keys(items).length === 0 && !isOrderComing) return <EmptyCartView />;
  if (!isOnlineOnFocus) return <CartNoInternetView onPressTryAgain={() => void onPressTryAgain()} />;

  return (
    <ScreenFrame
      header={
        <>
          <CartHeader animatedShadowStyle={animatedShadowStyle} handleAPICallAndLoader={handleAPICallAndLoader} />
          {!isContentLoading && isPriced && <CartSavingsBanner style={animatedDiscountView} />}
        </>
      }
      footer={!isContentLoading && <CartFooter />}
      cover={isApplyingCartOffer && <BusyCover color={appColors.cfff} backgroundColor="rgba(0, 0, 0, 0.4)" />}
      isScrolling={!isContentLoading}
      // While the keyboard is open, a tap on the cart only closes it.
      scrollProps={{ onScroll, scrollEventThrottle: 16, keyboardShouldPersistTaps: 'never' }}
    >
      {isContentLoading ? <CartLoader /> : <CartContent items={items} />}
    </ScreenFrame>
  );
};
