import { report } from '@/api/report';
import { COMPLETED, STARTED } from '@/constants/appConstants';
import { CODEPUSH_ANDROID_KEY, CODEPUSH_IOS_KEY } from '@/constants/buildSettings';
import { system } from '@/platform/system';
import { updates } from '@/platform/updates';
import type { UpdatePackage } from '@/platform/updates.types';
import { CodePushCheckingStatus } from '@/shell/launchRefs';
import { downloadingCodePushUpdate, logLastTimeWhenCheckedForCodePushUpdate } from '@/store/setters/application';
import type { AppThunk } from '@/store/thunk';
import { isCheckDue } from '../rules/updateRules';

const channel = system === 'ios' ? CODEPUSH_IOS_KEY : CODEPUSH_ANDROID_KEY;

/** Checks for new code, but at most once every five minutes. Resolves to null if it finds none. */
export const checkForCodepushUpdate = (): AppThunk<Promise<UpdatePackage | null>> => async (dispatch, getState) => {
  CodePushCheckingStatus.current = STARTED;
  try {
    const now = Date.now();
    let found: UpdatePackage | null = null;
    if (isCheckDue(getState().applicationState.lastTimeLogWhenCheckedForUpdate?.timeLog, now)) {
      dispatch(logLastTimeWhenCheckedForCodePushUpdate({ timeLog: now }));
      found = await updates.check(channel);
    }
    // Report one byte, because the size isn't stored without any progress.
    dispatch(downloadingCodePushUpdate({ totalBytes: found?.packageSize ?? 0, receivedBytes: 1 }));
    CodePushCheckingStatus.current = COMPLETED;
    return found;
  } catch (error) {
    report('checkForCodePushUpdate:exception', error);
    return null;
  }
};
