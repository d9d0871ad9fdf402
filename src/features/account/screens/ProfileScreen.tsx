import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { appColors } from '@/ui/tokens/colors';
import { AccountItems } from '../components/profile/AccountItems';
import { GeneralItems } from '../components/profile/GeneralItems';
import { LogoutRow } from '../components/profile/LogoutRow';
import { PoweredBy } from '../components/profile/PoweredBy';
import { useLoadMissingLabels } from '../components/profile/useLoadMissingLabels';
import { UserCard } from '../components/profile/UserCard';

export const ProfileScreen = () => {
  const label = useLabel();
  const goBack = useGoBack();
  useLoadMissingLabels();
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
