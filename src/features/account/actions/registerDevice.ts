import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { shareRun } from '@/api/shareRun';
import { updatePushLanguage } from '@/features/restaurant/actions/updatePushLanguage';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import { system } from '@/platform/system';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { onFCMTokenRefresh } from './onFCMTokenRefresh';

const registerFCMToken = (): AppThunk<Promise<void>> => async (dispatch) => {
  const token = await notifications.token().catch(() => undefined);
  if (token) await dispatch(onFCMTokenRefresh(token));
};

/** The guest may have chosen a language before the phone was registered. */
const sendChosenLanguage =
  (deviceId: number): AppThunk =>
  (dispatch, getState) => {
    const { intro_tracking_data, language, languageList } = getState().applicationState;
    const chosen = languageList.find((entry) => entry.language === language);
    if (intro_tracking_data?.languageScreen && chosen) void dispatch(updatePushLanguage(deviceId, chosen));
  };

const sendDevice = async () => {
  const device_id = await deviceInfo.uniqueId();
  const device = { device_id, platform: system };
  return appPutRequest<{ device?: { id: number }; api_key?: string }>(ApiEndpoints.register_user_device, device);
};

const register = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const wasRegistered = Boolean(selectUserDeviceId(getState()));
  dispatch(actionDispatcher('REGISTER_DEVICE_START'));
  // After a reboot, an iPhone can't read its id until it has been unlocked once.
  const { data } = await sendDevice().catch(() => ({ data: undefined }));
  const userDeviceId = data?.device?.id ?? null;
  dispatch(actionDispatcher('REGISTER_DEVICE_COMPLETE', { userDeviceId, signedKey: data?.api_key ?? null }));
  if (!userDeviceId) return;
  void dispatch(registerFCMToken());
  if (!wasRegistered) dispatch(sendChosenLanguage(userDeviceId));
};

const registration = shareRun<void>();

/** Registers the phone with the server. Simultaneous calls share one request. */
export const registerDevice = (): AppThunk<Promise<void>> => (dispatch) =>
  registration.join(() => dispatch(register()));
