import {
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { render } from '@testing-library/react';
import type { ComponentType } from 'react';
import { navigationRef } from './navigationRef';
import type { RouteName } from './routes';

const Stack = ({ children }: { children: React.ReactNode }) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children });
  return <NavigationContent>{descriptors[state.routes[state.index]?.key ?? '']?.render()}</NavigationContent>;
};
const { Navigator, Screen } = createNavigatorFactory(Stack)();
const Nothing = () => null;

/** Renders a real navigator and shows the first route. Routes that aren't in `screens` are empty. */
export const openNavigator = (names: readonly RouteName[], screens: { [Name in RouteName]?: ComponentType } = {}) =>
  render(
    <NavigationContainer ref={navigationRef}>
      <Navigator>
        {names.map((name) => (
          <Screen key={name} name={name} component={screens[name] ?? Nothing} />
        ))}
      </Navigator>
    </NavigationContainer>,
  );
