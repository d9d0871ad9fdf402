import { useIsFocused } from '@react-navigation/native';
import { useAppSelector } from '@/store/hooks';
import { dimensions } from '@/ui/tokens/dimensions';
import { QrScanner } from './scanner/QrScanner';

/**
 * The scanner on the home screen, for guests without a table. `tabViewHeight` is the height of the outlet's name and
 * the ordering modes above the scanner.
 */
export const DineInScanner = ({ tabViewHeight = 0 }: { tabViewHeight?: number }) => {
  const isFocused = useIsFocused();
  const isFullScreenOpen = useAppSelector((state) => Boolean(state.uiModalsState.isShowQrCodeScanner));
  return (
    <QrScanner isVisible={isFocused && !isFullScreenOpen} cameraViewHeight={dimensions.fullHeight - tabViewHeight} />
  );
};
