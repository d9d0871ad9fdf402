import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { BottomTabBar } from '@/features/home/components/BottomTabBar';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { EmptyCart } from '@/ui/illustrations/illustrations';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

export const EmptyCartView = () => {
  const label = useLabel();
  const goBack = useGoBack();
  const navigation = useNavigation();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <>
      <ScreenFrame
        header={<DrawerScreensHeader title={label('cart', 'Cart')} onBack={goBack} />}
        contentStyle={styles.content}
      >
        <EmptyCart color={brandColor} width={220} />
        <AppText size={16} uppercase color={appColors.crgba087} style={styles.title}>
          {label('good_food', 'Good food')}
        </AppText>
        <AppText size={16} type="regular" color={appColors.crgba062} style={styles.words}>
          {label('empty_cart', 'Your cart is empty')}
        </AppText>
      </ScreenFrame>
      <BottomTabBar activeIndex={3} navigation={navigation} />
    </>
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', padding: 30, paddingBottom: 100 },
  title: { marginTop: 20, textAlign: 'center' },
  words: { marginTop: 8, textAlign: 'center' },
});
