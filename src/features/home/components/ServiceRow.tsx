import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface ServiceRowProps {
  name?: string;
  isOpen: boolean;
  isSelected?: boolean;
  /** "Open now", or when it opens next. */
  state: string;
}

export const ServiceRow = ({ name, isOpen, isSelected = false, state }: ServiceRowProps) => (
  <View style={styles.row}>
    {name !== undefined && (
      <AppText type={isSelected ? 'bold' : 'medium'} color={appColors.crgba087} style={styles.name}>
        {name}
      </AppText>
    )}
    <View style={[styles.dot, { backgroundColor: isOpen ? appColors.c008A36 : appColors.c898989 }]} />
    <AppText size={12} color={appColors.crgba062} style={styles.state}>
      {state}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  state: { flexShrink: 1 },
});
