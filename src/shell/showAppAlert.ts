import { systemAlert } from '@/platform/systemAlert';
import { label } from './label';

interface AppAlert {
  title?: string;
  message?: string;
  /** 2 adds a cancel button. With any other number, there is only "OK". */
  noOfButtons?: number;
  onPressOk?: () => void;
  onPressCancel?: () => void;
  /** Only used with two buttons, like `negativeButtonTitle`. */
  positiveButtonTitle?: string;
  negativeButtonTitle?: string;
}

/** Shows an alert and returns immediately, without waiting for the guest's answer. */
export const showAppAlert = ({
  title,
  message,
  noOfButtons,
  onPressOk,
  onPressCancel,
  positiveButtonTitle,
  negativeButtonTitle,
}: AppAlert) => {
  const ok = label('ok', 'OK');
  const buttons =
    noOfButtons === 2
      ? [
          { text: negativeButtonTitle || label('cancel', 'Cancel'), style: 'cancel' as const, onPress: onPressCancel },
          { text: positiveButtonTitle || ok, onPress: onPressOk },
        ]
      : [{ text: ok, onPress: onPressOk }];
  systemAlert.show({ title: title || 'Alert', message, buttons });
};
