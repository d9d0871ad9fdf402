import { report } from '@/api/report';
import { appRestart } from '@/platform/appRestart';
import { updates } from '@/platform/updates';
import { downloadingCodePushUpdate } from '@/store/setters/application';
import type { AppThunk } from '@/store/thunk';

/** On from the first byte to the last. */
export const updateDownload = { isRunning: false };

/**
 * Downloads the update while the guest watches, and tells whether it is there to be installed. A restart in between would
 * lose it; afterwards restarts are always allowed again. `tag` names the caller in crash reports.
 */
export const getUpdate =
  (tag: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    updateDownload.isRunning = true;
    appRestart.setAllowed(false);
    const outcome = await updates
      .download((progress) => dispatch(downloadingCodePushUpdate(progress)))
      .catch((error: unknown) => report(tag, error));
    if (outcome === 'ignored') report('CodePush:sync:error', 'UPDATE_IGNORED');
    // Other screens take any progress for a download that goes on.
    if (outcome !== 'downloaded') dispatch(downloadingCodePushUpdate({ totalBytes: 0, receivedBytes: 0 }));
    updateDownload.isRunning = false;
    appRestart.setAllowed(true);
    return outcome === 'downloaded';
  };
