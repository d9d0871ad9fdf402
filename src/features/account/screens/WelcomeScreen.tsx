import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setLoginNextScreen, toggleLoginModal } from '@/store/setters/modals';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { LogoImage } from '@/ui/layout/LogoImage';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { GeneralItems } from '../components/profile/GeneralItems';
import { PoweredBy } from '../components/profile/PoweredBy';

/** After a login, replaces the welcome screen with the profile. Waits while another screen is on top. */
const useOpenProfileAfterLogin = () => {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const mustOpenProfile = useIsFocused() && isLoggedIn;
  useEffect(() => {
    if (mustOpenProfile) navigationRef.reset({ index: 1, routes: [{ name: 'home' }, { name: 'profile' }] });
  }, [mustOpenProfile]);
};

/** Shown instead of the profile to guests who aren't logged in. */
export const WelcomeScreen = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const goBack = useGoBack();
  const [isLoadingImage, setIsLoadingImage] = useState(true);
  useOpenProfileAfterLogin();

  const logIn = () => {
    // If the guest abandoned a login on another screen, the page that should have followed it may still be stored.
    dispatch(setLoginNextScreen(null));
    dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }));
  };

  return (
    <ScreenFrame
      header={<DrawerScreensHeader title={label('profile', 'Profile')} onBack={goBack} />}
      backgroundColor={appColors.cFCFAF6}
      contentStyle={styles.screen}
    >
      <View style={styles.logo}>
        <LogoImage
          isHomeScreen
          isShowLoader
          isLoadingImage={isLoadingImage}
          setIsLoadingImage={setIsLoadingImage}
          width={dimensions.fullWidth * 0.56}
          imgStyle={{ height: 32 }}
        />
      </View>
      <View style={styles.card}>
        <AppText role="heading" aria-level={2} size={16} type="engsemibold" color={appColors.crgba087}>
          {label('account_login', 'Account login')}
        </AppText>
        <AppButton title={label('login', 'LOGIN')} onPress={logIn} titleStyle={styles.capitals} />
      </View>
      <GeneralItems />
      <PoweredBy />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  screen: { gap: 10, padding: 16, paddingBottom: 40 },
  logo: { alignItems: 'center', paddingVertical: 24 },
  card: {
    gap: 16,
    padding: 16,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.06)',
  },
  capitals: { textTransform: 'uppercase' },
});
