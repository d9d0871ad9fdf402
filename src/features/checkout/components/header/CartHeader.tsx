import { StyleSheet, View } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import type { ViewStyle } from 'react-native';
import { useRefreshOnModeChange } from '@/features/menu/components/useRefreshOnModeChange';
import { OrderingModeInfoView } from '@/features/outlets/components/OrderingModeInfoView';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { Back } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { HeaderFooterSafeAreaView } from '@/ui/layout/HeaderFooterSafeAreaView';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { CartModeTabs } from './CartModeTabs';

const ROW_TOP = 15;
const ROW_HEIGHT = 32;
/** Measured from the bottom of the phone's status bar. */
export const HEADER_ROW_END = ROW_TOP + ROW_HEIGHT;

interface CartHeaderProps {
  animatedShadowStyle: AnimatedStyle<ViewStyle>;
  /** Sends the cart to the server, and shows a skeleton until it has answered. */
  handleAPICallAndLoader: () => Promise<void>;
}

export const CartHeader = ({ animatedShadowStyle, handleAPICallAndLoader }: CartHeaderProps) => {
  const label = useLabel();
  const goBack = useGoBack();
  useRefreshOnModeChange();
  return (
    <Animated.View style={[styles.header, animatedShadowStyle]}>
      <HeaderFooterSafeAreaView edges={['top']}>
        <View style={styles.row}>
          <AppTouchable isDimming aria-label={label('back', 'Back')} onPress={goBack} style={styles.back}>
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
          <CartModeTabs sendCart={handleAPICallAndLoader} />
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
    paddingTop: ROW_TOP,
    paddingHorizontal: 15,
    paddingBottom: 25,
  },
  back: { height: ROW_HEIGHT, justifyContent: 'center' },
  title: { flex: 1 },
});
