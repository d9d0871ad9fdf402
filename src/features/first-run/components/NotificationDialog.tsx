import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

interface NotificationDialogProps {
  onPressCancel: () => void;
  onPressOk: () => void;
}

/** Part of the screen instead of a modal, so that the phone's back button leaves the screen as usual. */
export const NotificationDialog = ({ onPressCancel, onPressOk }: NotificationDialogProps) => {
  const label = useLabel();
  const title = label('notification', 'Notifications are off');
  return (
    <View style={styles.place}>
      <View role="dialog" aria-label={title} style={styles.dialog}>
        <View style={styles.words}>
          <AppText role="heading" type="bold" size={16} style={styles.centred}>
            {title}
          </AppText>
          <AppText lineHeight={20} style={styles.centred}>
            {label(
              'notification_alert',
              'Switch them on in the settings, and we will tell you when your food is on its way.',
            )}
          </AppText>
        </View>
        <View style={styles.buttons}>
          <AppTouchable isDimming hitSlop={0} onPress={onPressCancel} style={styles.button}>
            <AppText type="bold" size={18} color={appColors.c2874F0} numberOfLines={1}>
              {label('cancel', 'Cancel')}
            </AppText>
          </AppTouchable>
          <AppTouchable isDimming hitSlop={0} onPress={onPressOk} style={[styles.button, styles.right]}>
            <AppText size={18} color={appColors.c2874F0} uppercase numberOfLines={1}>
              {label('ok', 'OK')}
            </AppText>
          </AppTouchable>
        </View>
      </View>
    </View>
  );
};

const rule = { width: StyleSheet.hairlineWidth, color: appColors.crgba02 };

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 40,
    pointerEvents: 'box-none',
  },
  dialog: {
    width: dimensions.fullWidth - 100,
    borderRadius: 14,
    backgroundColor: appColors.cf7f7f7,
    boxShadow: '0 4px 24px rgba(0, 0, 0, 0.2)',
  },
  words: { padding: 20, gap: 8 },
  centred: { textAlign: 'center' },
  buttons: { flexDirection: 'row', borderTopWidth: rule.width, borderTopColor: rule.color },
  button: { flex: 1, minHeight: 48, padding: 8, alignItems: 'center', justifyContent: 'center' },
  right: { borderLeftWidth: rule.width, borderLeftColor: rule.color },
});
