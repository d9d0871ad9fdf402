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

// Android doesn't show alerts that are due while the guest is in another app, not even when they return.
if (system === 'android') {
  appState.listen((state) => {
    if (state === 'active') showOldest();
  });
}

export const systemAlert: SystemAlert = {
  show(alert) {
    if (system === 'ios') return showDialog(alert);
    unanswered.push(alert);
    // On Android, a new alert would replace the one on the screen.
    if (unanswered.length === 1) showOldest();
  },
};
