import { systemAlert } from '@/platform/systemAlert';
import { label } from './label';

interface AppAlert {
  title?: string;
  message?: string;
  /** 2 adds a cancel button; anything else shows "OK" alone. */
  noOfButtons?: number;
  onPressOk?: () => void;
  onPressCancel?: () => void;
  /** Both titles are for alerts with two buttons. */
  positiveButtonTitle?: string;
  negativeButtonTitle?: string;
}

/** Tells the guest something that they have to answer. Returns at once. */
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
