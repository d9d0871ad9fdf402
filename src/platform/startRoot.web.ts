import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { offerFallbackFonts } from './fallbackFonts.web';

/** To bring a field into view the browser scrolls the whole app, too, although nothing there shows that it can. */
const keepInPlace = (areas: (HTMLElement | null)[]) => {
  window.addEventListener(
    'scroll',
    ({ target }) => {
      const area = target === document ? document.documentElement : target;
      if (areas.includes(area as HTMLElement)) (area as HTMLElement).scrollTo(0, 0);
    },
    true,
  );
};

/** In the browser nobody else starts it. */
export const startRoot = (name: string, Root: ComponentType<Record<string, unknown>>) => {
  const root = document.getElementById('root');
  keepInPlace([document.documentElement, document.body, root]);
  document.documentElement.style.setProperty('font-synthesis', 'none');
  offerFallbackFonts();
  AppRegistry.registerComponent(name, () => Root);
  AppRegistry.runApplication(name, { initialProps: {}, rootTag: root as never });
};
