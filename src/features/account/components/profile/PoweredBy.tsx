import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { VelmoraBrandLogo } from '@/ui/icons/brandIcons';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

export const PoweredBy = () => {
  const label = useLabel();
  return (
    <View style={styles.footer}>
      <AppText size={11} color={appColors.crgba062}>
        {label('powered_by', 'Powered by')}
      </AppText>
      <VelmoraBrandLogo width={98} height={18} />
    </View>
  );
};

const styles = StyleSheet.create({ footer: { alignItems: 'center', gap: 6, paddingTop: 8 } });
