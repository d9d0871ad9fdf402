import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** The server did not tell the guest's addresses: what is shown may be out of date, and an empty list means nothing. */
export const ListNotLoaded = ({ onTryAgain }: { onTryAgain: () => void }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={styles.row}>
      <AppText role="alert" lineHeight={20} color={appColors.cdb2323} style={styles.message}>
        {label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.')}
      </AppText>
      <AppTouchable isDimming hitSlop={16} onPress={onTryAgain}>
        <AppText size={12} type="bold" uppercase color={brandColor} style={styles.link}>
          {label('try_agian', 'try_again')}
        </AppText>
      </AppTouchable>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  message: { flex: 1 },
  link: { textDecorationLine: 'underline' },
});
