import { useEffect } from 'react';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setUserEnteredBillValue } from '@/store/setters/dineIn';
import { selectBottomTabBarHeight } from '@/store/slices/applicationState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { LogoImage } from '@/ui/layout/LogoImage';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { View } from 'react-native';
import { BillPaymentView } from '../BillPaymentView';
import { Footer } from './Footer';

/** The form as a page of its own; in a tab it leaves room for the tabs, which need no way back. */
export const BillPaymentPage = ({ isTab = false }: { isTab?: boolean }) => {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const tabBarHeight = useAppSelector(selectBottomTabBarHeight);
  useEffect(() => void dispatch(setUserEnteredBillValue(0)), [dispatch]);
  return (
    <ScreenFrame
      edges={isTab ? ['top'] : undefined}
      header={isTab ? undefined : <DrawerScreensHeader title="" onBack={goBack} />}
      footer={
        <View style={isTab && { paddingBottom: tabBarHeight }}>
          <Footer screen="dine-in-billing-screen" />
        </View>
      }
    >
      <View style={{ alignItems: 'center', paddingVertical: 12 }}>
        <LogoImage />
      </View>
      <BillPaymentView doNotshowsHeader={false} />
    </ScreenFrame>
  );
};
