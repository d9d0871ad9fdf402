import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** In the browser nobody else starts it. */
export const startRoot = (name: string, Root: ComponentType<Record<string, unknown>>) => {
  const root = document.getElementById('root');
  // The browser would else scroll the whole app to bring a field into view.
  if (root) root.style.overflow = 'clip';
  AppRegistry.registerComponent(name, () => Root);
  AppRegistry.runApplication(name, { initialProps: {}, rootTag: root as never });
};
