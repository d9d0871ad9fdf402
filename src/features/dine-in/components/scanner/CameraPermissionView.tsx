import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { appLinks } from '@/platform/appLinks';
import { appState } from '@/platform/appState';
import { useLabel } from '@/shell/label';
import { useAppDispatch } from '@/store/hooks';
import { setCameraPermissionStatus } from '@/store/setters/dineIn';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import {
  checkCameraAccessPermission,
  getCameraPermission,
  getCameraPermissionStatus,
} from '../../actions/cameraPermission';
import { CameraIcon } from './cameraIcon';

/** Asks for access to the camera. If the phone no longer lets the app ask, opens the phone's settings. */
export const CameraPermissionView = ({ isFullScreen }: { isFullScreen: boolean }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();

  // The guest may have granted access in the phone's settings.
  useEffect(
    () =>
      appState.listen(() => {
        void checkCameraAccessPermission().then((isGranted) => isGranted && dispatch(setCameraPermissionStatus(true)));
      }),
    [dispatch],
  );

  const allow = async () => {
    const isBlocked = (await getCameraPermission()) === 'blocked';
    if (isBlocked) await appLinks.openSettings().catch(() => {});
    await getCameraPermissionStatus();
  };

  return (
    <View style={[styles.view, isFullScreen && styles.belowHeader]}>
      <CameraIcon size={dimensions.fullHeight * 0.15} />
      <AppText type="bold" size={16} color={appColors.cfff} style={styles.text}>
        {label('no_camera_permission_desc', 'Need camera access permission to scan QR codes')}
      </AppText>
      <AppButton
        title={label('access_camera', 'Access camera')}
        onPress={() => void allow()}
        style={styles.allow}
        titleStyle={styles.allowText}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: 20, padding: 24, paddingTop: 40 },
  belowHeader: { paddingTop: dimensions.fullHeight * 0.2 },
  text: { textAlign: 'center' },
  allow: { width: 200, backgroundColor: appColors.cfff },
  allowText: { color: appColors.c000 },
});
