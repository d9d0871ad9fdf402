import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';
import { askGuest } from './askGuest.web';
import { phone } from './browserPhone.web';
import type { CameraAccess, CodeCamera as CodeCameraType } from './camera.types';

export const camera: CameraAccess = {
  permission: async () => phone.cameraPermission,
  async requestPermission() {
    if (phone.cameraPermission === 'denied') {
      const isAllowed = await askGuest(phone.cameraPrompt, 'Allow Grubvella to take pictures?');
      phone.set({ cameraPermission: isAllowed ? 'granted' : 'blocked' });
    }
    return phone.cameraPermission;
  },
};

/** Shows an empty table top. The start page and tests simulate QR codes with `phone.send('code', …)`. */
export const CodeCamera: CodeCameraType = ({ style, onCode }) => {
  const reportCode = useEffectEvent(onCode);
  useEffect(() => phone.listen('code', (text) => reportCode(text)), []);
  return (
    <View testID="camera" style={[styles.table, style]}>
      <Svg width="100%" height="100%" aria-hidden>
        <Defs>
          <RadialGradient id="lamp" cx="50%" cy="25%" r="75%">
            <Stop offset="0" stopColor="#8a6a52" />
            <Stop offset="1" stopColor="#2b2320" />
          </RadialGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#lamp)" />
      </Svg>
    </View>
  );
};

const styles = StyleSheet.create({ table: { backgroundColor: '#2b2320' } });
