import type { Share } from './share.types';

export const share: Share = {
  async open({ message, title }) {
    // Many desktop browsers don't support sharing.
    await navigator.share?.({ text: message, title }).catch(() => undefined);
  },
};
