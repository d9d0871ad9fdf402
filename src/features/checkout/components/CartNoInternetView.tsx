import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { NoConnection } from '@/ui/illustrations/illustrations';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

/** Shown instead of the cart, because only the server knows the prices. */
export const CartNoInternetView = ({ onPressTryAgain }: { onPressTryAgain: () => void }) => {
  const label = useLabel();
  const goBack = useGoBack();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <ScreenFrame
      header={<DrawerScreensHeader title={label('cart', 'Cart')} onBack={goBack} />}
      contentStyle={styles.content}
    >
      <NoConnection color={brandColor} width={200} />
      <AppText size={16} uppercase type="engsemibold" color={appColors.crgba087}>
        {label('opps', 'Ooops!')}
      </AppText>
      <AppText lineHeight={20} color={appColors.crgba062} style={styles.words}>
        {label(
          'please_check_your_internet_connection',
          'Could not connect to the internet, please check your Internet connection.',
        )}
      </AppText>
      <AppButton title={label('try_again', 'Try again')} onPress={onPressTryAgain} style={styles.button} />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: 12, padding: 30 },
  words: { textAlign: 'center' },
  button: { width: dimensions.fullWidth / 2, marginTop: 12 },
});
