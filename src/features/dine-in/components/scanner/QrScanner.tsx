import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { report } from '@/api/report';
import { DINE_IN_MODE } from '@/constants/appConstants';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setCameraPermissionStatus } from '@/store/setters/dineIn';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import { CategoryLoader } from '@/ui/loaders/loaders';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { checkCameraAccessPermission } from '../../actions/cameraPermission';
import { onReadScanner } from '../../actions/scanTable';
import { CameraPermissionView } from './CameraPermissionView';
import { ScannerCamera } from './ScannerCamera';

interface QrScannerProps {
  isVisible: boolean;
  isFullScreen?: boolean;
  cameraViewHeight: number;
}

const Dark = ({ children }: { children: ReactNode }) => <View style={styles.dark}>{children}</View>;

/** Scans the QR code on a table and opens that table. */
export const QrScanner = ({ isVisible, isFullScreen = false, cameraViewHeight }: QrScannerProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const mode = useAppSelector(selectSelectedModeKey);
  const isCheckingLink = useAppSelector((state) => state.applicationState.isCheckingForDeeplink);
  const hasPermission = useAppSelector((state) => state.applicationState.hasCameraPermission);
  const [isChecking, setIsChecking] = useState(true);
  const [isProcessing, setIsProcessing] = useState(false);
  // Kept here so that a camera that has switched itself off stays off after the guest returns to this screen.
  const [isCameraActive, setIsCameraActive] = useState(true);
  const isHandling = useRef(false);

  useEffect(() => {
    void checkCameraAccessPermission().then((isGranted) => {
      dispatch(setCameraPermissionStatus(isGranted));
      setIsChecking(false);
    });
  }, [hasPermission, dispatch]);

  // The camera reports the same code many times a second.
  const read = (text: string) => {
    if (isHandling.current) return;
    isHandling.current = true;
    setIsProcessing(true);
    dispatch(onReadScanner(text))
      .catch((error) => report('qrScanner', error))
      .finally(() => {
        isHandling.current = false;
        setIsProcessing(false);
      });
  };

  if (isCheckingLink && !isFullScreen) return <CategoryLoader />;
  if (isChecking) {
    return (
      <Dark>
        <ActivityIndicator color={appColors.cfff} style={styles.waiting} />
        <AppText color={appColors.cfff} style={styles.centred}>
          {label('checking_camera_permission', 'Checking camera permission')}
        </AppText>
      </Dark>
    );
  }
  if (!hasPermission) {
    return (
      <Dark>
        <CameraPermissionView isFullScreen={isFullScreen} />
      </Dark>
    );
  }
  if (isProcessing || mode !== DINE_IN_MODE) {
    return (
      <Dark>
        <ActivityIndicator color={appColors.cfff} style={styles.waiting} />
      </Dark>
    );
  }
  if (!isVisible) return null;
  return (
    <Dark>
      <ScannerCamera
        height={cameraViewHeight}
        isFullScreen={isFullScreen}
        isActive={isCameraActive}
        setIsActive={setIsCameraActive}
        onCode={read}
      />
    </Dark>
  );
};

const styles = StyleSheet.create({
  dark: { height: dimensions.fullHeight, backgroundColor: appColors.c000 },
  waiting: { marginTop: dimensions.fullHeight * 0.2 },
  centred: { textAlign: 'center', marginTop: 12 },
});
