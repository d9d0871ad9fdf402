import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** In place of a page that could not be fetched. */
export const NothingLoaded = ({ onTryAgain }: { onTryAgain: () => void }) => {
  const label = useLabel();
  return (
    <View style={styles.area}>
      <AppText role="status" size={16} color={appColors.crgba062} style={styles.message}>
        {label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.')}
      </AppText>
      <AppButton title={label('try_agian', 'try_again')} onPress={onTryAgain} />
    </View>
  );
};

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'center', gap: 24, padding: 30 },
  message: { textAlign: 'center' },
});
