import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** `name` is the name by which the phone's native code finds the root component. */
export const startRoot = (name: string, Root: ComponentType<Record<string, unknown>>) => {
  AppRegistry.registerComponent(name, () => Root);
};
