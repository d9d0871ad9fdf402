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

const DarkSpinner = ({ text }: { text?: string }) => (
  <Dark>
    <ActivityIndicator color={appColors.cfff} style={styles.waiting} />
    {text && (
      <AppText color={appColors.cfff} style={styles.centred}>
        {text}
      </AppText>
    )}
  </Dark>
);

/** Scans the QR code on a table and opens that table. */
export const QrScanner = ({ isVisible, isFullScreen = false, cameraViewHeight }: QrScannerProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const mode = useAppSelector(selectSelectedModeKey);
  const isCheckingLink = useAppSelector((state) => state.applicationState.isCheckingForDeeplink);
  const hasPermission = useAppSelector((state) => state.applicationState.hasCameraPermission);
  const [isCheckingPermission, setIsCheckingPermission] = useState(true);
  const [isOpeningTable, setIsOpeningTable] = useState(false);
  // Kept here so that a camera that has switched itself off stays off after the guest returns to this screen.
  const [isCameraActive, setIsCameraActive] = useState(true);
  const ignoresCodes = useRef(false);

  useEffect(() => {
    void checkCameraAccessPermission().then((isGranted) => {
      dispatch(setCameraPermissionStatus(isGranted));
      setIsCheckingPermission(false);
    });
  }, [hasPermission, dispatch]);

  // The camera reports the same code many times a second.
  const openScannedTable = (text: string) => {
    if (ignoresCodes.current) return;
    ignoresCodes.current = true;
    setIsOpeningTable(true);
    dispatch(onReadScanner(text))
      .catch((error) => report('qrScanner', error))
      .finally(() => {
        ignoresCodes.current = false;
        setIsOpeningTable(false);
      });
  };

  if (isCheckingLink && !isFullScreen) return <CategoryLoader />;
  if (isCheckingPermission) {
    return <DarkSpinner text={label('checking_camera_permission', 'Checking camera permission')} />;
  }
  if (!hasPermission) {
    return (
      <Dark>
        <CameraPermissionView isFullScreen={isFullScreen} />
      </Dark>
    );
  }
  if (isOpeningTable || mode !== DINE_IN_MODE) return <DarkSpinner />;
  if (!isVisible) return null;
  return (
    <Dark>
      <ScannerCamera
        height={cameraViewHeight}
        isFullScreen={isFullScreen}
        isActive={isCameraActive}
        setIsActive={setIsCameraActive}
        onCode={openScannedTable}
      />
    </Dark>
  );
};

const styles = StyleSheet.create({
  dark: { height: dimensions.fullHeight, backgroundColor: appColors.c000 },
  waiting: { marginTop: dimensions.fullHeight * 0.2 },
  centred: { textAlign: 'center', marginTop: 12 },
});
