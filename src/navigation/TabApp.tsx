import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { Suspense } from 'react';
import { BottomTabBar } from '@/features/home/components/BottomTabBar';
import { HomeScreen } from '@/features/home/screens/HomeScreen';
import type { RouteParams, TabName } from '@/shell/routes';
import { lazyComponent } from './lazyComponent';
import { ScreenBoundary } from './ScreenBoundary';

const Offers = lazyComponent(() => import('@/features/offers/screens/Offers'), 'Offers');
const PayScreen = lazyComponent(() => import('@/features/dine-in/screens/PayScreen'), 'PayScreen');

const Tab = createBottomTabNavigator<Pick<RouteParams, TabName>>();

const TabBar = ({ state, navigation }: BottomTabBarProps) => (
  <BottomTabBar
    activeIndex={state.index}
    activeRouteName={state.routeNames[state.index] as TabName}
    navigation={navigation}
  />
);

/** Always contains all tabs. The tab bar shows only those that the outlet uses. */
export const TabApp = () => (
  <Tab.Navigator
    initialRouteName="home"
    backBehavior="initialRoute"
    screenOptions={{ headerShown: false, animation: 'none' }}
    screenLayout={({ children }) => (
      <ScreenBoundary>
        <Suspense>{children}</Suspense>
      </ScreenBoundary>
    )}
    tabBar={(props) => <TabBar {...props} />}
  >
    <Tab.Screen name="home" component={HomeScreen} />
    <Tab.Screen name="offers" component={Offers} />
    <Tab.Screen name="pay" component={PayScreen} />
  </Tab.Navigator>
);
