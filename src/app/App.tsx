import { LogBox, StyleSheet, View } from 'react-native';
import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { TrackingInfoView } from '@/engage/components/TrackingInfoView';
import { isIntroCompleted } from '@/features/first-run/rules/isIntroCompleted';
import { InternetErrorView } from '@/info/components/InternetErrorView';
import { AppNavigator } from '@/navigation/AppNavigator';
import { GlobalModalHost } from '@/navigation/GlobalModalHost';
import { ToastHost } from '@/shell/ToastHost';
import { useAppSelector } from '@/store/hooks';
import { selectIsUpdateForced } from '@/store/slices/uiModalsState';
import { IntroLogoImage } from '@/ui/layout/IntroLogoImage';
import { OverlayHost } from '@/ui/layout/OverlayHost';
import { RootSafeAreaView } from '@/ui/layout/RootSafeAreaView';
import { appColors } from '@/ui/tokens/colors';
import { mustAskForTracking } from './mustAskForTracking';
import { useStartUp } from './useStartUp';

// Show development warnings only in the terminal, so that they don't cover the app.
LogBox.ignoreAllLogs();
// Hides warnings on phones about the carousel's dependency lists, which only browsers need.
configureReanimatedLogger({ level: ReanimatedLogLevel.error });

/** Shows only the forced update, because other sheets and alerts could cover the button that opens the app store. */
const OutdatedApp = () => (
  <View style={styles.app}>
    <OverlayHost>
      <View style={[styles.app, styles.outdated]}>
        <IntroLogoImage />
      </View>
    </OverlayHost>
    <GlobalModalHost />
  </View>
);

/**
 * Rendered early, so that data can load at the same time as the first screen's code. `canDraw` is true once that code
 * and the fonts have loaded.
 */
export const App = ({ canDraw }: { canDraw: boolean }) => {
  const { initialRouteName, isWaiting } = useStartUp();
  const isAppIntroCompleted = useAppSelector((state) => isIntroCompleted(state.applicationState.intro_tracking_data));
  const isUpdateForced = useAppSelector(selectIsUpdateForced);
  const isTrackingAnswered = useAppSelector((state) => state.applicationState.isRequestedTracking);
  if (!canDraw || isWaiting) return <View style={styles.app} />;
  if (isUpdateForced) return <OutdatedApp />;

  return (
    <View style={styles.app}>
      <OverlayHost>
        <RootSafeAreaView>
          {/* Measures the safe area again, because above the offline bar, screens need no bottom inset. */}
          <SafeAreaProvider>
            <AppNavigator initialRouteName={initialRouteName} isAppIntroCompleted={isAppIntroCompleted} />
          </SafeAreaProvider>
          <InternetErrorView />
        </RootSafeAreaView>
      </OverlayHost>
      <GlobalModalHost />
      {mustAskForTracking(isTrackingAnswered) && <TrackingInfoView />}
      <ToastHost />
    </View>
  );
};

const styles = StyleSheet.create({
  app: { flex: 1, backgroundColor: appColors.cfff },
  outdated: { alignItems: 'center', paddingTop: '40%' },
});
