import {
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import { navigationOnOrderCreation, navigationRef, resetNavigationStack } from './navigationRef';

const Stack = ({ children }: { children: React.ReactNode }) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children });
  return <NavigationContent>{descriptors[state.routes[state.index]?.key ?? '']?.render()}</NavigationContent>;
};
const { Navigator, Screen } = createNavigatorFactory(Stack)();
const Nothing = () => null;
const names = ['home', 'cart-detail', 'payment-option-screen', 'dine-in-orders-screen', 'faq-detail'] as const;

const openApp = () =>
  render(
    <NavigationContainer ref={navigationRef}>
      <Navigator>
        {names.map((name) => (
          <Screen key={name} name={name} component={Nothing} />
        ))}
      </Navigator>
    </NavigationContainer>,
  );

const stack = () => navigationRef.getRootState()?.routes.map(({ name, params }) => (params ? [name, params] : name));

test('the resets do nothing before there is a container', () => {
  expect(() => {
    resetNavigationStack({ screenName: 'home' });
    navigationOnOrderCreation({ destinationScreen: 'dine-in-orders-screen' });
  }).not.toThrow();
});

test('back from a placed order leads home; a reset leaves one screen', () => {
  openApp();
  act(() => {
    navigationRef.navigate('cart-detail');
    navigationRef.navigate('payment-option-screen');
  });

  act(() => navigationOnOrderCreation({ destinationScreen: 'dine-in-orders-screen' }));
  expect(navigationRef.getCurrentRoute()?.name).toBe('dine-in-orders-screen');
  act(() => navigationRef.goBack());
  expect(stack()).toEqual(['home']);

  act(() => resetNavigationStack({ screenName: 'faq-detail', params: { membership: true } }));
  expect(stack()).toEqual([['faq-detail', { membership: true }]]);
});
