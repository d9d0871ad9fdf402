import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { appColors } from '@/ui/tokens/colors';
import { AccountItems } from '../components/profile/AccountItems';
import { GeneralItems } from '../components/profile/GeneralItems';
import { LogoutRow } from '../components/profile/LogoutRow';
import { PoweredBy } from '../components/profile/PoweredBy';
import { useLabelRefresh } from '../components/profile/useLabelRefresh';
import { UserCard } from '../components/profile/UserCard';

/** A link may lead a guest here who is not logged in. A logout on this screen has a way on of its own. */
const useWelcomeWithoutLogin = () => {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const checkLogin = useEffectEvent(() => {
    if (!isLoggedIn) navigationRef.dispatch(StackActions.replace('welcome-screen'));
  });
  useEffect(() => checkLogin(), []);
};

/** The guest's own corner. */
export const ProfileScreen = () => {
  const label = useLabel();
  const goBack = useGoBack();
  useLabelRefresh();
  useWelcomeWithoutLogin();
  return (
    <ScreenFrame
      header={<DrawerScreensHeader title={label('profile', 'Profile')} onBack={goBack} />}
      backgroundColor={appColors.cFCFAF6}
      contentStyle={styles.screen}
    >
      <UserCard />
      <AccountItems />
      <GeneralItems />
      <LogoutRow />
      <PoweredBy />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({ screen: { gap: 10, padding: 16, paddingBottom: 80 } });
