import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Suspense, useEffect } from 'react';
import { APP_DISPLAY_NAME } from '@/constants/buildSettings';
import { backButton } from '@/platform/backButton';
import { splash } from '@/platform/splash';
import { navigationRef, routeNameRef } from '@/shell/navigationRef';
import type { RouteName, RouteParams, TabName } from '@/shell/routes';
import { routingInstrumentation } from '@/shell/sharedRefs';
import { setCurrentActiveScreen } from '@/store/setters/application';
import { store } from '@/store/store';
import { developmentRoutes } from './developmentRoutes';
import { loadRestWhenIdle } from './onFirstUse';
import { onNavigationStateChange } from './onNavigationStateChange';
import { orderPlacedScreenOptions, screenOptions, stackRoutes } from './stackRoutes';

type StackName = Exclude<RouteName, TabName> | 'home';

const Stack = createNativeStackNavigator<Pick<RouteParams, StackName>>();

/** "home" is the one below: going there closes what lies above it instead of opening it a second time. */
const returnToOpenScreens = {
  UNSTABLE_router: (original: { getStateForAction: (state: never, action: never, options: never) => unknown }) => ({
    getStateForAction: (state: never, action: { type: string; payload?: object }, options: never) =>
      original.getStateForAction(
        state,
        (action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action) as never,
        options,
      ),
  }),
};

interface AppNavigatorProps {
  /** Only the first one counts. */
  initialRouteName: StackName;
  isAppIntroCompleted: boolean;
}

const onReadyNavigator = ({ initialRouteName, isAppIntroCompleted }: AppNavigatorProps) => {
  setTimeout(() => splash.hide({ isFading: true }), isAppIntroCompleted ? 0 : 0.2);
  routingInstrumentation.registerNavigationContainer(navigationRef);
  routeNameRef.current = navigationRef.getCurrentRoute()?.name;
  store.dispatch(setCurrentActiveScreen(initialRouteName));
  setTimeout(loadRestWhenIdle, 3000);
};

export const AppNavigator = (props: AppNavigatorProps) => {
  useEffect(() => backButton.setUsualWay(() => navigationRef.canGoBack() && navigationRef.goBack()), []);

  return (
    <NavigationContainer
      ref={navigationRef}
      navigationInChildEnabled
      documentTitle={{ formatter: () => APP_DISPLAY_NAME }}
      onReady={() => onReadyNavigator(props)}
      onStateChange={() => void onNavigationStateChange()}
    >
      <Stack.Navigator
        initialRouteName={props.initialRouteName}
        screenOptions={screenOptions}
        screenLayout={({ children }) => <Suspense>{children}</Suspense>}
        {...(returnToOpenScreens as object)}
      >
        {Object.entries(stackRoutes).map(([name, { screen, isFromBelow }]) => (
          <Stack.Screen
            key={name}
            name={name as StackName}
            component={screen}
            options={isFromBelow ? orderPlacedScreenOptions : undefined}
          />
        ))}
        {Object.entries(developmentRoutes).map(([name, screen]) => (
          <Stack.Screen key={name} name={name as StackName} component={screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
};
