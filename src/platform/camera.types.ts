import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** "blocked" can only be changed in the phone's settings. */
export type CameraPermission = 'granted' | 'denied' | 'blocked';

export interface CameraAccess {
  /** Reads the permission without asking the guest. */
  permission(): Promise<CameraPermission>;
  /** Asks the guest, if the phone still allows that. */
  requestPermission(): Promise<CameraPermission>;
}

export type CodeCamera = ComponentType<{
  style?: StyleProp<ViewStyle>;
  /** Called with the text of a QR code, repeatedly while the camera sees it. */
  onCode: (text: string) => void;
}>;
