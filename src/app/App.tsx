import { LogBox, StyleSheet, View } from 'react-native';
import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { TrackingInfoView } from '@/engage/components/TrackingInfoView';
import { isIntroCompleted } from '@/features/first-run/rules/isIntroCompleted';
import { InternetErrorView } from '@/info/components/InternetErrorView';
import { AppNavigator } from '@/navigation/AppNavigator';
import { GlobalModalHost } from '@/navigation/GlobalModalHost';
import { BannerHost } from '@/shell/banner';
import { useAppSelector } from '@/store/hooks';
import { selectIsUpdateForced } from '@/store/slices/uiModalsState';
import { IntroLogoImage } from '@/ui/layout/IntroLogoImage';
import { OverlayHost } from '@/ui/layout/OverlayHost';
import { RootSafeAreaView } from '@/ui/layout/RootSafeAreaView';
import { appColors } from '@/ui/tokens/colors';
import { mustAskForTracking } from './mustAskForTracking';
import { useStartUp } from './useStartUp';

// Development builds tell their warnings in the terminal, not over the app.
LogBox.ignoreAllLogs();
// The carousel names what its animations depend on, which only browsers need: each would warn of it on a phone.
configureReanimatedLogger({ level: ReanimatedLogLevel.error });

/** Its start does not wait for the code of the first screen: `canDraw` says when that is there. */
export const App = ({ canDraw }: { canDraw: boolean }) => {
  const { initialRouteName, isHeld } = useStartUp();
  const isAppIntroCompleted = useAppSelector((state) => isIntroCompleted(state.applicationState.intro_tracking_data));
  const isUpdateForced = useAppSelector(selectIsUpdateForced);
  const isTrackingAnswered = useAppSelector((state) => state.applicationState.isRequestedTracking);
  if (!canDraw || isHeld) return <View style={styles.app} />;
  // Nothing else: whatever the start asks or tells would lie in front of the way to the store.
  if (isUpdateForced)
    return (
      <OverlayHost>
        <View style={[styles.app, styles.outdated]}>
          <IntroLogoImage />
        </View>
        <GlobalModalHost />
      </OverlayHost>
    );

  return (
    <View style={styles.app}>
      <OverlayHost>
        <RootSafeAreaView>
          {/* Measures anew what screens have to keep clear of: nothing, where the offline bar stands below them. */}
          <SafeAreaProvider>
            <AppNavigator initialRouteName={initialRouteName} isAppIntroCompleted={isAppIntroCompleted} />
          </SafeAreaProvider>
          <InternetErrorView />
        </RootSafeAreaView>
      </OverlayHost>
      <GlobalModalHost />
      {mustAskForTracking(isTrackingAnswered) && <TrackingInfoView />}
      <BannerHost />
    </View>
  );
};

const styles = StyleSheet.create({
  app: { flex: 1, backgroundColor: appColors.cfff },
  outdated: { alignItems: 'center', paddingTop: '40%' },
});
