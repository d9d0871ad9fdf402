import { Camera, CameraView, type PermissionResponse } from 'expo-camera';
import type { CameraAccess, CodeCamera as CodeCameraType } from './camera.types';

const read = ({ granted, canAskAgain }: PermissionResponse) => {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};

export const camera: CameraAccess = {
  permission: async () => read(await Camera.getCameraPermissionsAsync()),
  requestPermission: async () => read(await Camera.requestCameraPermissionsAsync()),
};

const qrOnly = { barcodeTypes: ['qr' as const] };

export const CodeCamera: CodeCameraType = ({ style, onCode }) => (
  <CameraView
    style={style}
    facing="back"
    barcodeScannerSettings={qrOnly}
    onBarcodeScanned={({ data }) => onCode(data)}
  />
);
