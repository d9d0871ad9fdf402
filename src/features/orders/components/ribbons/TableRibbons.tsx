import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleLoginModal } from '@/store/setters/modals';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { DineInIcon, LoginIcon } from '../orderIcons';
import { ribbonWidth } from './Ribbon';

const useShape = () => ({ cornerRadius: 10, cornerSmoothing: 1, fillColor: useAppSelector(selectBrandColor) });

const Title = ({ children }: { children: string }) => (
  <AppText type="bold" uppercase numberOfLines={1} adjustsFontSizeToFit color={appColors.cfff} style={styles.title}>
    {children}
  </AppText>
);

/** Opens the list of everything that was ordered at the guest's table. */
export const DineInOrdersRibbon = () => {
  const label = useLabel();
  const shape = useShape();
  return (
    <SmoothView squircleParams={shape} style={styles.ribbon}>
      <View>
        <DineInIcon />
      </View>
      <Title>{label('dine_in_orders_status', 'DINE-IN ORDER')}</Title>
      <AppTouchable
        role="link"
        isDimming
        hitSlop={{ top: 10, bottom: 10, left: 40, right: 40 }}
        onPress={() => navigationRef.navigate('dine-in-orders-screen')}
        style={styles.link}
      >
        <AppText size={12} type="regular" uppercase color={appColors.cfff} style={styles.linkText}>
          {`${label('view', 'View')}\n${label('orders', 'orders')}`}
        </AppText>
      </AppTouchable>
    </SmoothView>
  );
};

/** Replaces `DineInOrdersRibbon` for guests who aren't logged in. */
export const LoginToViewOrdersRibbon = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const shape = useShape();
  return (
    <AppTouchable
      isDimming
      hitSlop={0}
      onPress={() => dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }))}
    >
      <SmoothView squircleParams={shape} style={styles.ribbon}>
        <Title>{label('login_to_view_orders', 'Please login to view orders.')}</Title>
        <View>
          <LoginIcon />
        </View>
      </SmoothView>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  ribbon: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 12,
    width: ribbonWidth,
    height: 49,
    paddingHorizontal: 16,
  },
  title: { flex: 1 },
  link: { width: 55 },
  linkText: { textAlign: 'right' },
});
