import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setUserEnteredBillValue } from '@/store/setters/dineIn';
import { selectBottomTabBarHeight } from '@/store/slices/applicationState';
import { Back } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { LogoImage } from '@/ui/layout/LogoImage';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { BillPaymentView } from '../BillPaymentView';
import { Footer } from './Footer';

const BillPaymentHeader = ({ hideBackButton }: { hideBackButton: boolean }) => {
  const label = useLabel();
  const goBack = useGoBack();
  return (
    <View style={styles.header}>
      {!hideBackButton && (
        <AppTouchable isDimming aria-label={label('back', 'Back')} hitSlop={20} onPress={goBack}>
          <Back fill={appColors.c000} width={20} height={20} />
        </AppTouchable>
      )}
      <LogoImage width={dimensions.fullWidth * 0.6} imgStyle={styles.logo} />
    </View>
  );
};

/** The bill form as a screen. As a tab, it has no Back button and leaves room for the tab bar. */
export const BillPaymentPage = ({ isTab = false }: { isTab?: boolean }) => {
  const dispatch = useAppDispatch();
  const tabBarHeight = useAppSelector(selectBottomTabBarHeight);
  // All bill forms share one amount, so clear it when a new form opens.
  useEffect(() => void dispatch(setUserEnteredBillValue(0)), [dispatch]);
  return (
    <ScreenFrame
      edges={isTab ? ['top'] : ['top', 'bottom']}
      header={<BillPaymentHeader hideBackButton={isTab} />}
      footer={
        <View style={isTab && { paddingBottom: tabBarHeight }}>
          <Footer screen="dine-in-billing-screen" />
        </View>
      }
    >
      <BillPaymentView />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingVertical: 12 },
  // Aligns the logo with the form.
  logo: { marginLeft: 0 },
});
