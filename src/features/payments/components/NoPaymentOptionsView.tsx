import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';

export const NoPaymentOptionsView = () => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={styles.container}>
      <AppText type="regular" size={16} color={brandColor} style={styles.words}>
        {useLabel()('no_payment_options_available', 'No payment options are Available.')}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  words: { textAlign: 'center', textTransform: 'capitalize' },
});
