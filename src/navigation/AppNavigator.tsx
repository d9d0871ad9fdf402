import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentProps, Suspense, useEffect } from 'react';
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
import { loadRestWhenIdle } from './lazyComponent';
import { onNavigationStateChange } from './onNavigationStateChange';
import { ScreenBoundary } from './ScreenBoundary';
import { loadScreen, orderPlacedScreenOptions, screenOptions, stackRoutes } from './stackRoutes';

type StackName = Exclude<RouteName, TabName> | 'home';

const Stack = createNativeStackNavigator<Pick<RouteParams, StackName>>();

/** Replaces the library's grey background, which would be visible until a screen is rendered. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: appColors.cfff } };

interface AppNavigatorProps {
  /** Later changes are ignored. */
  initialRouteName: StackName;
  isAppIntroCompleted: boolean;
}

/** Navigating to a screen that is already in the stack goes back to it instead of opening it twice. */
const goBackToOpenScreens: ComponentProps<typeof Stack.Navigator>['UNSTABLE_router'] = (original) => ({
  getStateForAction: (state, action, options) =>
    original.getStateForAction(
      state,
      action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action,
      options,
    ),
});

const nextScreens = ['category-detail-screen', 'cart-detail', 'profile', 'store-location-list-screen'] as const;

const onReadyNavigator = ({ initialRouteName, isAppIntroCompleted }: AppNavigatorProps) => {
  // The delays are in milliseconds, so the splash screen starts to fade at once in both cases.
  setTimeout(() => splash.hide({ isFading: true }), isAppIntroCompleted ? 0 : 0.2);
  routingInstrumentation.registerNavigationContainer(navigationRef);
  routeNameRef.current = routeInFront()?.name;
  store.dispatch(setCurrentActiveScreen(initialRouteName));
  // Load the screens that guests open from the home screen, so that they appear without a delay.
  setTimeout(() => void Promise.allSettled(nextScreens.map(loadScreen)), 500);
  setTimeout(loadRestWhenIdle, 3000);
};

export const AppNavigator = (props: AppNavigatorProps) => {
  useEffect(() => backButton.setDefaultAction(() => navigationRef.canGoBack() && navigationRef.goBack()), []);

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
        UNSTABLE_router={goBackToOpenScreens}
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
