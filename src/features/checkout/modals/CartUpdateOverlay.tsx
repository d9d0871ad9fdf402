import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { selectIsOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { useAppSelector } from '@/store/hooks';
import type { ModalProps } from '@/ui/layout/modalProps';
import { useTopOverlayId } from '@/ui/layout/overlayList';
import { HEADER_ROW_END } from '../components/header/CartHeader';

/**
 * Blocks touches on the cart while the server is working on it. The header stays free, so that the guest can leave
 * without waiting. Not needed behind an open sheet, because that covers the cart anyway.
 */
export const CartUpdateOverlay = ({ isVisible }: ModalProps) => {
  const { top } = useSafeAreaInsets();
  const isOnCart = useAppSelector(selectIsOnCartRoute);
  const isBehindSheet = useTopOverlayId() !== '';
  if (!isVisible || !isOnCart || isBehindSheet) return null;
  return <View testID="cart_update_overlay" style={[StyleSheet.absoluteFill, { top: top + HEADER_ROW_END }]} />;
};
