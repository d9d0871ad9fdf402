import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** Registers the root component under the name by which the phone starts it. */
export const startRoot = (name: string, Root: ComponentType<Record<string, unknown>>) => {
  AppRegistry.registerComponent(name, () => Root);
};
