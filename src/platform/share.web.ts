import type { Share } from './share.types';

export const share: Share = {
  async open({ message, title }) {
    // Few browsers on desks can share.
    await navigator.share?.({ text: message, title }).catch(() => undefined);
  },
};
