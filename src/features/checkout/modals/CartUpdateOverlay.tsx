import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { selectIsOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { useAppSelector } from '@/store/hooks';
import type { ModalProps } from '@/ui/layout/modalProps';
import { overlayList } from '@/ui/layout/overlays';
import { HEADER_ROW_END } from '../components/header/CartHeader';

const isSheetOpen = () => overlayList.read().some(({ isOpen }) => isOpen);

/**
 * Takes the touches on the cart while the server works on it. The header stays free: nobody has to wait for an answer in
 * order to leave, and whoever has left is not held up elsewhere. An open sheet keeps the cart out of reach by itself.
 */
export const CartUpdateOverlay = ({ isVisible }: ModalProps) => {
  const { top } = useSafeAreaInsets();
  const isInCart = useAppSelector(selectIsOnCartRoute);
  const isBehindSheet = useSyncExternalStore(overlayList.listen, isSheetOpen, isSheetOpen);
  if (!isVisible || !isInCart || isBehindSheet) return null;
  return <View testID="cart_update_overlay" style={[StyleSheet.absoluteFill, { top: top + HEADER_ROW_END }]} />;
};
