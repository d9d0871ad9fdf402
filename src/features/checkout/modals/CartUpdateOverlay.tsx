import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ModalProps } from '@/ui/layout/modalProps';
import { overlayList } from '@/ui/layout/overlays';

const isSheetOpen = () => overlayList.read().some(({ isOpen }) => isOpen);

/** Takes all touches while the server works on the cart. An open sheet keeps the screens out of reach by itself. */
export const CartUpdateOverlay = ({ isVisible }: ModalProps) => {
  const isBehindSheet = useSyncExternalStore(overlayList.listen, isSheetOpen, isSheetOpen);
  return isVisible && !isBehindSheet && <View testID="cart_update_overlay" style={StyleSheet.absoluteFill} />;
};
