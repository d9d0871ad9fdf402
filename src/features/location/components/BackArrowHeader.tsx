import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { DownArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface BackArrowHeaderProps {
  title: string;
  onBack: () => void;
}

export const BackArrowHeader = ({ title, onBack }: BackArrowHeaderProps) => {
  const label = useLabel();
  return (
    <View style={styles.row}>
      <AppTouchable isDimming aria-label={label('back', 'Back')} onPress={onBack}>
        <View style={styles.arrow}>
          <DownArrowSvg fill={appColors.c293142} width={16} height={20} />
        </View>
      </AppTouchable>
      <AppText role="heading" aria-level={1} size={18} uppercase color={appColors.c293142} style={styles.title}>
        {title}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 16 },
  arrow: { transform: [{ rotate: '90deg' }] },
  title: { flex: 1 },
});
