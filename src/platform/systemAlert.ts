import { Alert } from 'react-native';
import { appState } from './appState';
import { system } from './system';
import type { AlertContent, SystemAlert } from './systemAlert.types';

const showDialog = ({ title, message, buttons }: AlertContent) =>
  Alert.alert(title, message, buttons, { cancelable: false });

/** The alerts on Android that the guest hasn't answered yet, oldest first. */
const unanswered: AlertContent[] = [];

const showOldest = () => {
  const [alert] = unanswered;
  if (!alert) return;
  const answer = (onPress?: () => void) => {
    // The guest has pressed a button just before the alert was shown again.
    if (alert !== unanswered[0]) return;
    unanswered.shift();
    showOldest();
    onPress?.();
  };
  const buttons = alert.buttons.map((button) => ({ ...button, onPress: () => answer(button.onPress) }));
  showDialog({ ...alert, buttons });
};

// Android doesn't show alerts that are due while the guest is in another app, or shows them late.
if (system === 'android') {
  appState.listen((state) => {
    if (state === 'active') showOldest();
  });
}

/**
 * iPhones never show an alert that is due while the guest is in another app. Unlike Android, they can show several at
 * once, and keep them until they are answered.
 */
const showOnIphone = (alert: AlertContent) => {
  if (appState.current() !== 'background') return showDialog(alert);
  const stopListening = appState.listen((state) => {
    if (state !== 'active') return;
    stopListening();
    showDialog(alert);
  });
};

export const systemAlert: SystemAlert = {
  show(alert) {
    if (system === 'ios') return showOnIphone(alert);
    unanswered.push(alert);
    // On Android, a new alert would replace the one on the screen. If the guest is in another app, it waits for them.
    if (unanswered.length === 1 && appState.current() !== 'background') showOldest();
  },
};
