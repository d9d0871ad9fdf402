import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CodeCamera } from '@/platform/camera';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { CameraIcon } from './cameraIcon';

/** The camera switches itself off after this time to save the battery. */
const SWITCH_OFF_MS = 10_000;

interface ScannerCameraProps {
  height: number;
  isFullScreen: boolean;
  isActive: boolean;
  setIsActive: (isActive: boolean) => void;
  onCode: (text: string) => void;
}

export const ScannerCamera = ({ height, isFullScreen, isActive, setIsActive, onCode }: ScannerCameraProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  useEffect(() => {
    if (!isActive) return;
    const timer = setTimeout(() => setIsActive(false), SWITCH_OFF_MS);
    return () => clearTimeout(timer);
  }, [isActive, setIsActive]);

  if (!isActive) {
    return (
      <AppTouchable hitSlop={0} onPress={() => setIsActive(true)} style={[styles.off, { height }]}>
        <CameraIcon size={48} />
        <AppText type="bold" color={appColors.cfff}>
          {label('tab_to_activate', 'TAP TO ACTIVATE CAMERA')}
        </AppText>
      </AppTouchable>
    );
  }
  // On the home screen, the camera has less room, so the frame is higher.
  const frameTop = dimensions.fullHeight * (isFullScreen ? 0.4 : 0.08);
  return (
    <View style={{ height }}>
      <CodeCamera style={StyleSheet.absoluteFill} onCode={onCode} />
      <View style={[styles.frame, { top: frameTop, borderColor: brandColor }]} />
      <AppText type="bold" size={16} color={appColors.cfff} style={[styles.hint, { bottom: height - frameTop }]}>
        {label('scan_table_code', 'Scan the code on your table')}
      </AppText>
    </View>
  );
};

const frameSize = dimensions.fullHeight * 0.3;
const styles = StyleSheet.create({
  off: { alignItems: 'center', paddingTop: dimensions.fullHeight * 0.15, gap: 16 },
  frame: {
    position: 'absolute',
    alignSelf: 'center',
    width: frameSize,
    height: frameSize,
    borderWidth: 1.5,
    borderRadius: 12,
  },
  // Above the frame, because the space below may be covered by the guest's orders on the home screen.
  hint: {
    position: 'absolute',
    right: 0,
    left: 0,
    padding: 16,
    textAlign: 'center',
    textShadowColor: appColors.crgba062,
    textShadowRadius: 6,
  },
});
