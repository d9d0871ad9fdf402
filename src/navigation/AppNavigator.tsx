import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Suspense, useEffect } from 'react';
import { APP_DISPLAY_NAME } from '@/constants/buildSettings';
import { backButton } from '@/platform/backButton';
import { splash } from '@/platform/splash';
import { navigationRef, routeInFront, routeNameRef } from '@/shell/navigationRef';
import type { RouteName, RouteParams, TabName } from '@/shell/routes';
import { routingInstrumentation } from '@/shell/sharedRefs';
import { setCurrentActiveScreen } from '@/store/setters/application';
import { store } from '@/store/store';
import { appColors } from '@/ui/tokens/colors';
import { developmentRoutes } from './developmentRoutes';
import { loadRestWhenIdle } from './onFirstUse';
import { onNavigationStateChange } from './onNavigationStateChange';
import { ScreenBoundary } from './ScreenBoundary';
import { loadScreen, orderPlacedScreenOptions, screenOptions, stackRoutes } from './stackRoutes';

type StackName = Exclude<RouteName, TabName> | 'home';

const Stack = createNativeStackNavigator<Pick<RouteParams, StackName>>();

/** Until a screen is drawn the guest sees this, and not the library's grey. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: appColors.cfff } };

interface AppNavigatorProps {
  /** Only the first one counts. */
  initialRouteName: StackName;
  isAppIntroCompleted: boolean;
}

const nextScreens = ['category-detail-screen', 'cart-detail', 'profile', 'store-location-list-screen'] as const;

const onReadyNavigator = ({ initialRouteName, isAppIntroCompleted }: AppNavigatorProps) => {
  setTimeout(() => splash.hide({ isFading: true }), isAppIntroCompleted ? 0 : 0.2);
  routingInstrumentation.registerNavigationContainer(navigationRef);
  routeNameRef.current = routeInFront()?.name;
  store.dispatch(setCurrentActiveScreen(initialRouteName));
  // These open at a tap on home, which must not wait for their code.
  setTimeout(() => void Promise.allSettled(nextScreens.map(loadScreen)), 500);
  setTimeout(loadRestWhenIdle, 3000);
};

export const AppNavigator = (props: AppNavigatorProps) => {
  useEffect(() => backButton.setUsualWay(() => navigationRef.canGoBack() && navigationRef.goBack()), []);

  return (
    <NavigationContainer
      ref={navigationRef}
      navigationInChildEnabled
      theme={theme}
      documentTitle={{ formatter: () => APP_DISPLAY_NAME }}
      onReady={() => onReadyNavigator(props)}
      onStateChange={() => void onNavigationStateChange()}
    >
      <Stack.Navigator
        initialRouteName={props.initialRouteName}
        screenOptions={screenOptions}
        screenLayout={({ children }) => (
          <ScreenBoundary>
            <Suspense>{children}</Suspense>
          </ScreenBoundary>
        )}
        // Going to a screen that lies below closes those above it, instead of opening it a second time.
        UNSTABLE_router={(original) => ({
          getStateForAction: (state, action, options) =>
            original.getStateForAction(
              state,
              action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action,
              options,
            ),
        })}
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
