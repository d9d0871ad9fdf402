export interface AlertButton {
  text: string;
  style?: 'cancel';
  onPress?: () => void;
}

export interface AlertContent {
  title: string;
  message?: string;
  buttons: AlertButton[];
}

export interface SystemAlert {
  /** Shows the phone's own dialog. Only its buttons close it, not the back button or a tap outside. */
  show(content: AlertContent): void;
}
