import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** The phone starts the root component by this name. */
export const startRoot = (name: string, Root: ComponentType<Record<string, unknown>>) => {
  AppRegistry.registerComponent(name, () => Root);
};
