import { report } from '@/api/report';
import { updates } from '@/platform/updates';
import type { UpdatePackage } from '@/platform/updates.types';
import { initialInternetStatusRef } from '@/shell/launchRefs';
import { toggleAppUpdateModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';
import { checkForCodepushUpdate } from './checkForCodepushUpdate';
import { updateDownload } from './getUpdate';

/** The next start of the app runs it. */
const downloadCodepushUpdate = () => updates.download().catch((error) => report('CodePush:sync:error', error));

/** What the guest can do without comes by itself, what they can't is put before them. */
export const takeUpdate =
  (found: UpdatePackage | undefined): AppThunk =>
  (dispatch) => {
    if (found && !found.isMandatory) void downloadCodepushUpdate();
    else dispatch(toggleAppUpdateModal({ isVisible: Boolean(found), isMandatoryUpdate: Boolean(found) }));
  };

/** Looks for new code. */
export const handleAppUpdate = (): AppThunk<Promise<void>> => async (dispatch) => {
  // A connection that comes back during the download must not close its sheet: the restart would come as a surprise.
  if (!initialInternetStatusRef.current?.isConnected || updateDownload.isRunning) return;
  dispatch(takeUpdate(await dispatch(checkForCodepushUpdate())));
  updates.markReady();
};
