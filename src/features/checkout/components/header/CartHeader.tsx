import { StyleSheet, View } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import type { ViewStyle } from 'react-native';
import { OrderingModeInfoView } from '@/features/outlets/components/OrderingModeInfoView';
import { useMenuOfMode } from '@/features/outlets/components/useMenuOfMode';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { Back } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { HeaderFooterSafeAreaView } from '@/ui/layout/HeaderFooterSafeAreaView';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { CartModeTabs } from './CartModeTabs';

interface CartHeaderProps {
  isLoading: boolean;
  animatedShadowStyle: AnimatedStyle<ViewStyle>;
  handleAPICallAndLoader: () => Promise<void>;
}

export const CartHeader = ({ isLoading, animatedShadowStyle, handleAPICallAndLoader }: CartHeaderProps) => {
  const label = useLabel();
  const goBack = useGoBack();
  useMenuOfMode();
  return (
    <Animated.View style={[styles.header, animatedShadowStyle]}>
      <HeaderFooterSafeAreaView edges={['top']}>
        <View style={styles.row}>
          <AppTouchable
            isDimming
            aria-label={label('back', 'Back')}
            disabled={isLoading}
            onPress={goBack}
            style={styles.back}
          >
            <Back fill={appColors.c000} />
          </AppTouchable>
          <AppText
            role="heading"
            aria-level={1}
            size={18}
            type="engsemibold"
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.6}
            style={styles.title}
          >
            {setFirstCharacterCapital(label('cart', 'Cart'))}
          </AppText>
          <CartModeTabs isLoading={isLoading} sendCart={handleAPICallAndLoader} />
        </View>
        <OrderingModeInfoView />
      </HeaderFooterSafeAreaView>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  header: { zIndex: 2, backgroundColor: appColors.cfff },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingTop: 15,
    paddingHorizontal: 15,
    paddingBottom: 25,
  },
  back: { height: 32, justifyContent: 'center' },
  title: { flex: 1 },
});
