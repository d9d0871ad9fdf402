import { report } from '@/api/report';
import { updates } from '@/platform/updates';
import type { UpdatePackage } from '@/platform/updates.types';
import { initialInternetStatusRef } from '@/shell/launchRefs';
import { toggleAppUpdateModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { checkForCodepushUpdate } from './checkForCodepushUpdate';
import { downloadStatus } from './downloadUpdate';

/** Downloads the update in the background. It takes effect at the next launch. */
const downloadCodepushUpdate = () => updates.download().catch((error) => report('CodePush:sync:error', error));

/** Downloads an optional update in the background, but shows a mandatory one to the guest. */
export const downloadOrShowUpdate =
  (found: UpdatePackage | null): AppThunk =>
  (dispatch) => {
    const isMandatory = found?.isMandatory ?? false;
    if (found && !isMandatory) void downloadCodepushUpdate();
    // Also closes the sheet if there is no longer an update.
    else dispatch(toggleAppUpdateModal({ isVisible: isMandatory, isMandatoryUpdate: isMandatory }));
  };

export const handleAppUpdate = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Skip the check during a download, because it would reset the progress and could start a second download.
  if (!initialInternetStatusRef.current?.isConnected || downloadStatus.isRunning) return;
  const found = await dispatch(checkForCodepushUpdate());
  dispatch(downloadOrShowUpdate(found));
  updates.markReady();
};
