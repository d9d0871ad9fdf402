import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppDispatch } from '@/store/hooks';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { logout } from '../../actions/logout';
import { profileIcons } from './profileIcons';

export const LogoutRow = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const profileRoute = useRoute();
  const label = useLabel();
  const [isLoggingOut, setIsLoggingOut] = useState(false);

  const logOut = async () => {
    setIsLoggingOut(true);
    const isLoggedOut = await dispatch(logout());
    setIsLoggingOut(false);
    if (!isLoggedOut) {
      const message = label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.');
      return showAppAlert({ title: label('logout', 'logout'), message });
    }
    // Don't go home if the guest has already left the profile.
    const isStillHere = navigation.getState()?.routes.some(({ key }) => key === profileRoute.key);
    if (isStillHere) navigation.navigate('home');
  };
  const ask = () =>
    showAppAlert({
      title: label('logout', 'logout'),
      message: label('logout_alert'),
      noOfButtons: 2,
      onPressOk: logOut,
    });

  return (
    <AppTouchable isDimming hitSlop={0} isBusy={isLoggingOut} onPress={ask} style={styles.row}>
      <AppText type="engsemibold" color={appColors.crgba087}>
        {label('logout', 'Logout')}
      </AppText>
      <profileIcons.logout fill="#1F1F1F" />
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
  },
});
