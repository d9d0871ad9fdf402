import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { registerFallbackFonts } from './fallbackFonts.web';

/** Undoes scrolling of the whole app, which browsers do to bring a focused text field into view. */
const preventScrolling = (areas: (HTMLElement | null)[]) => {
  window.addEventListener(
    'scroll',
    ({ target }) => {
      const area = target === document ? document.documentElement : target;
      if (areas.includes(area as HTMLElement)) (area as HTMLElement).scrollTo(0, 0);
    },
    true,
  );
};

/** Registers and starts the root component. Phones start it themselves. */
export const startRoot = (name: string, Root: ComponentType<Record<string, unknown>>) => {
  const root = document.getElementById('root');
  preventScrolling([document.documentElement, document.body, root]);
  document.documentElement.style.setProperty('font-synthesis', 'none');
  registerFallbackFonts();
  AppRegistry.registerComponent(name, () => Root);
  AppRegistry.runApplication(name, { initialProps: {}, rootTag: root as never });
};
