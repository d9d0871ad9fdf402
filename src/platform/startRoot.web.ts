import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** In the browser nobody else starts it. */
export const startRoot = (name: string, Root: ComponentType<Record<string, unknown>>) => {
  AppRegistry.registerComponent(name, () => Root);
  AppRegistry.runApplication(name, { initialProps: {}, rootTag: document.getElementById('root') as never });
};
