import { Share } from 'react-native';
import type { Share as Facility } from './share.types';

export const share: Facility = {
  async open(text) {
    await Share.share(text).catch(() => undefined);
  },
};
