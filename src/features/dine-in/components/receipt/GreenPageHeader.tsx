import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { CrossIcon } from '@/ui/icons/billIcons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** The header of pages that confirm a payment. */
export const GreenPageHeader = ({ title, onClose }: { title: string; onClose: () => void }) => {
  const label = useLabel();
  return (
    <View style={styles.row}>
      <AppTouchable aria-label={label('close', 'Close')} hitSlop={0} onPress={onClose} style={styles.close}>
        <CrossIcon />
      </AppTouchable>
      <AppText role="heading" size={16} type="engsemibold" color={appColors.cfff} style={styles.title}>
        {title}
      </AppText>
      <View style={styles.close} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 6, paddingTop: 6 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, textAlign: 'center' },
});
