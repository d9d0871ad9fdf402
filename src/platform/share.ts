import { Share } from 'react-native';
import type { Share as ShareType } from './share.types';

export const share: ShareType = {
  async open(text) {
    await Share.share(text).catch(() => undefined);
  },
};
