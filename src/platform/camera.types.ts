import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** "blocked": only the phone's settings can change it. */
export type CameraPermission = 'granted' | 'denied' | 'blocked';

export interface CameraAccess {
  /** Reads the permission without asking the guest. */
  permission(): Promise<CameraPermission>;
  /** Asks the guest, if the phone still allows that. */
  requestPermission(): Promise<CameraPermission>;
}

export type CodeCamera = ComponentType<{
  style?: StyleProp<ViewStyle>;
  /** Hears the text of a QR code, again and again while it is in sight. */
  onCode: (text: string) => void;
}>;
