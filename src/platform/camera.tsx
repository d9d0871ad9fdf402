import { Camera, CameraView, type PermissionResponse } from 'expo-camera';
import type { CameraAccess, CodeCamera as CodeCameraType } from './camera.types';

const toCameraPermission = ({ granted, canAskAgain }: PermissionResponse) => {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};

export const camera: CameraAccess = {
  permission: async () => toCameraPermission(await Camera.getCameraPermissionsAsync()),
  requestPermission: async () => toCameraPermission(await Camera.requestCameraPermissionsAsync()),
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
