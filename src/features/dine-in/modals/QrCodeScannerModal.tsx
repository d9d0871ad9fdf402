import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DINE_IN_MODE } from '@/constants/appConstants';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import { CrossIcon } from '@/ui/icons/billIcons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import type { ModalProps } from '@/ui/layout/modalProps';
import { OverlayFrame } from '@/ui/layout/OverlayFrame';
import { useOverlay } from '@/ui/layout/useOverlay';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { QrScanner } from '../components/scanner/QrScanner';

const Scanner = (props: ModalProps) => {
  const label = useLabel();
  const { top } = useSafeAreaInsets();
  // `OverlayFrame` animates this from 0 to 1 when the scanner opens, and back when it closes.
  const progress = useSharedValue(0);
  const appearance = useAnimatedStyle(() => ({ opacity: progress.get() }));
  const title = label('scan_qr_code', 'Scan QRCode');

  // While the scanner opens, the guest can still switch the cart to a mode without tables. If so, close the scanner.
  const isForTable = useAppSelector(selectSelectedModeKey) === DINE_IN_MODE;
  const close = useEffectEvent(props.onClose);
  useEffect(() => {
    if (!isForTable) close();
  }, [isForTable]);

  return (
    <OverlayFrame {...props} label={title} progress={progress}>
      <Animated.View style={[styles.screen, appearance]}>
        <QrScanner isVisible={props.isVisible} isFullScreen cameraViewHeight={dimensions.fullHeight} />
        <View style={[styles.header, { top: Math.max(top, 30) }]}>
          <AppTouchable aria-label={label('close', 'Close')} hitSlop={10} onPress={props.onClose} style={styles.close}>
            <CrossIcon />
          </AppTouchable>
          <AppText role="heading" type="bold" size={18} color={appColors.cfff}>
            {title}
          </AppText>
        </View>
      </Animated.View>
    </OverlayFrame>
  );
};

/** The full-screen scanner, for guests who choose their table in the cart. */
export const QrCodeScannerModal = (props: ModalProps) => {
  useOverlay(props.isVisible, <Scanner {...props} />);
  return null;
};

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: appColors.c000 },
  header: { position: 'absolute', left: 16, right: 16, flexDirection: 'row', alignItems: 'center', gap: 8 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
