import { useEffect, useState } from 'react';
import { requestAdvertingTracking } from '@/engage/actions/requestAdvertingTracking';
import { getInitialScreen } from '@/features/first-run/actions/getInitialScreen';
import { isIntroCompleted } from '@/features/first-run/rules/isIntroCompleted';
import { appState } from '@/platform/appState';
import { isInFront, resetNavigationStack, whenNavigatorReady } from '@/shell/navigationRef';
import { store } from '@/store/store';
import { handleAppInFocus } from './handleAppInFocus';
import { listenToConnection } from './listenToConnection';
import { mustAskForTracking } from './mustAskForTracking';
import { appInit, type FirstScreenControls } from './startUp';

const updateScreen = 'initial-codepush-update-screen';

/** Runs the launch steps. While `isWaiting` is true, the app must not show anything yet. */
export const useStartUp = () => {
  const [firstRoute] = useState(getInitialScreen);
  const [isUpdating, setIsUpdating] = useState(false);
  // New guests wait for the settings, because these decide which introduction screens they see.
  const [isWaiting, setIsWaiting] = useState(
    () => !isIntroCompleted(store.getState().applicationState.intro_tracking_data),
  );

  useEffect(() => {
    const screen: FirstScreenControls = {
      name: firstRoute,
      showUpdate: () => {
        setIsUpdating(true);
        // If the phone went online late, another screen is already open or about to open.
        whenNavigatorReady(() => {
          if (!isInFront(updateScreen)) resetNavigationStack({ screenName: updateScreen });
        });
      },
      release: () => setIsWaiting(false),
    };
    void appInit(screen);
    const endConnection = listenToConnection(screen);
    const endFocus = appState.listen(handleAppInFocus);
    if (!mustAskForTracking(store.getState().applicationState.isRequestedTracking)) void requestAdvertingTracking();
    return () => {
      endConnection();
      endFocus();
    };
  }, [firstRoute]);

  // Determine the first screen again, because the settings may have removed some of the introduction screens.
  return { initialRouteName: isUpdating ? updateScreen : getInitialScreen(), isWaiting } as const;
};
