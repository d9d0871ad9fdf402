import { act } from '@testing-library/react';
import { navigationOnOrderCreation, navigationRef, resetNavigationStack } from './navigationRef';
import { openNavigator } from './navigator.fixture';

const names = ['home', 'cart-detail', 'payment-option-screen', 'dine-in-orders-screen', 'faq-detail'] as const;

const openApp = () => openNavigator(names);

const stack = () => navigationRef.getRootState()?.routes.map(({ name, params }) => (params ? [name, params] : name));

test('resetting the stack does nothing before the first screen', () => {
  expect(() => {
    resetNavigationStack({ screenName: 'home' });
    navigationOnOrderCreation({ destinationScreen: 'dine-in-orders-screen' });
  }).not.toThrow();
});

test('going back from a placed order leads home', () => {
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
