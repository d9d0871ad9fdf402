import { SPLASH_BACKGROUND_COLOUR } from '@/constants/buildSettings';
import { element } from './element.web';
import type { Splash } from './splash.types';

const cover = element('div', { background: SPLASH_BACKGROUND_COLOUR, inset: '0', position: 'fixed', zIndex: '2000' });

export const splash: Splash = {
  keep() {
    document.body.append(cover);
  },
  hide({ isFading } = { isFading: false }) {
    if (!isFading) return cover.remove();
    Object.assign(cover.style, { opacity: '0', pointerEvents: 'none', transition: 'opacity 300ms' });
    setTimeout(() => cover.remove(), 300);
  },
};
