import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { handleNavigationLink } from '@/engage/actions/handleNavigationLink';
import { useLabel } from '@/shell/label';
import type { RouteParams } from '@/shell/routes';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectUserData } from '@/store/slices/userState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { EditProfile } from '../components/forms/EditProfile';
import { SignUpForm } from '../components/forms/SignUpForm';

/** Opened by the server's links, either to sign up or to edit the profile. */
export const SignUp = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'signup-screen'>>();
  const isEditProfile = Boolean(params?.isEditProfile);
  const label = useLabel();
  const goBack = useGoBack();
  const nextScreen = useAppSelector((state) => state.uiModalsState.nextScreenAfterLogin);
  const guestId = useAppSelector(selectUserData)?.id;

  const onCreateAccountButtonPress = () => {
    if (nextScreen) void handleNavigationLink(nextScreen);
  };

  return (
    <ScreenFrame
      header={<DrawerScreensHeader title={isEditProfile ? label('edit_account') : label('signup')} onBack={goBack} />}
      contentStyle={[styles.form, !isEditProfile && styles.signUp]}
    >
      {isEditProfile ? (
        <EditProfile
          key={guestId}
          footerButtonTitle={label('editAcc')}
          isShowDeleteAccount
          handleFooterButtonNavigation={onCreateAccountButtonPress}
        />
      ) : (
        <SignUpForm key={guestId} handleFooterButtonNavigation={onCreateAccountButtonPress} />
      )}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  form: { paddingHorizontal: 20, paddingVertical: 16 },
  signUp: { gap: 16 },
});
