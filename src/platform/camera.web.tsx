import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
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

/** A table top with its code. What the camera reads is said by the start page and by tests. */
export const CodeCamera: CodeCameraType = ({ style, onCode }) => {
  const read = useEffectEvent(onCode);
  useEffect(() => phone.listen('code', (text) => read(text)), []);
  return (
    <View style={[styles.table, style]}>
      <Svg width={120} height={120} viewBox="0 0 21 21" aria-hidden>
        <Path
          d="M0 0h7v7h-7zM14 0h7v7h-7zM0 14h7v7h-7zM9 1h2v3h-2zM9 6h3v2h-3zM1 9h3v2h-3zM6 9h2v3h-2zM10 10h3v3h-3zM15 9h2v2h-2zM18 10h2v3h-2zM9 15h2v2h-2zM13 14h2v4h-2zM17 16h3v2h-3zM10 19h5v2h-5z"
          fill="#5b4a3f"
        />
      </Svg>
    </View>
  );
};

const styles = StyleSheet.create({
  table: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#2b2320' },
});
