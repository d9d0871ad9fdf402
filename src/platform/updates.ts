import { withTimeout } from 'es-toolkit/promise/withTimeout';
import * as Native from 'expo-updates';
import { appRestart } from './appRestart';
import type { UpdatePackage, Updates } from './updates.types';

const checkTimeout = 10_000;
const areUpdatesEnabled = Native.isEnabled && !__DEV__;

/** The update server adds these fields to the manifest's metadata. */
const packageOf = (manifest: Native.Manifest): UpdatePackage => {
  const { packageSize = 0, isMandatory = false }: Partial<UpdatePackage> =
    'metadata' in manifest ? manifest.metadata : {};
  return { packageSize, isMandatory };
};

export const updates: Updates = {
  async check(channel) {
    if (!areUpdatesEnabled) return null;
    // Sent to the update server with this and all later requests, in the `expo-extra-params` header.
    await Native.setExtraParamAsync('channel', channel);
    const found = await withTimeout(() => Native.checkForUpdateAsync(), checkTimeout);
    return found.isAvailable ? packageOf(found.manifest) : null;
  },
  async download(onProgress) {
    if (!areUpdatesEnabled) return 'upToDate';
    const found = await withTimeout(() => Native.checkForUpdateAsync(), checkTimeout);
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
  // Not needed, because `expo-updates` itself returns to the previous code if the first screen doesn't appear.
  markReady() {},
};
