import { phone } from './browserPhone.web';
import type { Share } from './share.types';

export const share: Share = {
  async open({ message, title }) {
    phone.sharedTexts.push(message);
    // Few browsers on desks can share.
    await navigator.share?.({ text: message, title }).catch(() => undefined);
  },
};
