import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { getInitialScreen } from '@/features/first-run/actions/getInitialScreen';
import { deviceInfo } from '@/platform/deviceInfo';
import { updates } from '@/platform/updates';
import { useLabel } from '@/shell/label';
import { resetNavigationStack } from '@/shell/navigationRef';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setAppCurrentVersionToLocal } from '@/store/setters/application';
import { selectAppFooterLogo, selectRestaurantName } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { downloadUpdate } from '../actions/downloadUpdate';
import { ProgressBar } from '../components/ProgressBar';

const Spinner = () => <ActivityIndicator size="large" color={appColors.c000} style={StyleSheet.absoluteFill} />;

/** Installs an update during the guest's first visit. If that fails, opens the app without it. */
const useInstallUpdate = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let isMounted = true;
    const update = async () => {
      const isDownloaded = await dispatch(downloadUpdate('initialCodepushUpdate:exception:'));
      dispatch(setAppCurrentVersionToLocal(deviceInfo.appVersion));
      // If the guest has left this screen, the update takes effect at the next launch.
      if (!isMounted) return;
      if (isDownloaded) return updates.install();
      resetNavigationStack({ screenName: getInitialScreen() });
    };
    void update();
    return () => {
      isMounted = false;
    };
  }, [dispatch]);
};

export const CodepushUpdateView = () => {
  const label = useLabel();
  const logo = useAppSelector(selectAppFooterLogo);
  const name = useAppSelector(selectRestaurantName);
  useInstallUpdate();

  return (
    <ScreenFrame isScrolling={false} contentStyle={styles.screen}>
      <AppFastImage
        source={{ uri: logo }}
        accessibilityLabel={name}
        contentFit="contain"
        showBackgroundColor
        loader={Spinner}
        style={styles.logo}
      />
      <ProgressBar />
      <AppText size={12}>{label('initializing_app', 'initializing app...')}</AppText>
    </ScreenFrame>
  );
};

const side = dimensions.fullWidth * 0.3;

const styles = StyleSheet.create({
  screen: { alignItems: 'center', justifyContent: 'center', gap: 16 },
  logo: { width: side, height: side },
});
