import { withTimeout } from 'es-toolkit/promise/withTimeout';
import * as Native from 'expo-updates';
import { appRestart } from './appRestart';
import type { UpdatePackage, Updates } from './updates.types';

const answerLimit = 10_000;
const isPossible = Native.isEnabled && !__DEV__;

/** The update server describes each update in the metadata of its manifest. */
const packageOf = (manifest: Native.Manifest): UpdatePackage => {
  const { packageSize = 0, isMandatory = false }: Partial<UpdatePackage> =
    'metadata' in manifest ? manifest.metadata : {};
  return { packageSize, isMandatory };
};

export const updates: Updates = {
  async check(channel) {
    if (!isPossible) return null;
    // Reaches the update server in the header `expo-extra-params`, with every later request too.
    await Native.setExtraParamAsync('channel', channel);
    const found = await withTimeout(() => Native.checkForUpdateAsync(), answerLimit);
    return found.isAvailable ? packageOf(found.manifest) : null;
  },
  async download(onProgress) {
    if (!isPossible) return 'upToDate';
    const found = await withTimeout(() => Native.checkForUpdateAsync(), answerLimit);
    if (found.reason === Native.UpdateCheckResultNotAvailableReason.UPDATE_PREVIOUSLY_FAILED) return 'ignored';
    if (!found.isAvailable && !found.isRollBackToEmbedded) return 'upToDate';

    const totalBytes = found.isAvailable ? packageOf(found.manifest).packageSize : 0;
    const subscription = Native.addUpdatesStateChangeListener(({ context }) =>
      onProgress?.({ totalBytes, receivedBytes: Math.round(totalBytes * context.downloadProgress) }),
    );
    try {
      const { isNew, isRollBackToEmbedded } = await Native.fetchUpdateAsync();
      return isNew || isRollBackToEmbedded ? 'downloaded' : 'upToDate';
    } finally {
      subscription.remove();
    }
  },
  install: () => appRestart.restart(),
  // The phone sees by itself whether the first screen appears, and goes back if it does not.
  markReady() {},
};
