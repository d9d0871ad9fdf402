import { report } from '@/api/report';
import { appRestart } from '@/platform/appRestart';
import { updates } from '@/platform/updates';
import { downloadingCodePushUpdate } from '@/store/setters/application';
import type { AppThunk } from '@/store/thunk';

export const downloadStatus = { isRunning: false };

/**
 * Downloads an update and stores the progress, which the guest sees. Resolves to true if the update can be installed.
 * Prevents restarts during the download, because they would interrupt it. `tag` names the caller in crash reports.
 */
export const downloadUpdate =
  (tag: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    downloadStatus.isRunning = true;
    appRestart.setAllowed(false);
    const outcome = await updates
      .download((progress) => dispatch(downloadingCodePushUpdate(progress)))
      .catch((error: unknown) => report(tag, error));
    if (outcome === 'ignored') report('CodePush:sync:error', 'UPDATE_IGNORED');
    // Reset the progress, because other screens would otherwise show a download that is no longer running.
    if (outcome !== 'downloaded') dispatch(downloadingCodePushUpdate({ totalBytes: 0, receivedBytes: 0 }));
    downloadStatus.isRunning = false;
    appRestart.setAllowed(true);
    return outcome === 'downloaded';
  };
