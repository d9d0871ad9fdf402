import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { deviceInfo } from '@/platform/deviceInfo';
import { keyValueStore } from '@/platform/keyValueStore';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

// Storage keys of the last push token that the server accepted, and of the phone's id. The id is stored, too, because a
// restored backup may come from another phone.
const tokenKey = 'fcmToken';
const phoneKey = 'device_id';

const sendToken = async (deviceId: number, token: string) => {
  const phoneId = await deviceInfo.uniqueId();
  const [lastPhone, lastToken] = [await keyValueStore.read(phoneKey), await keyValueStore.read(tokenKey)];
  if (lastPhone === phoneId && lastToken === token) return;
  const { success } = await appPutRequest(ApiEndpoints.update_fcm_token(deviceId), { token });
  // Don't store a token that the server hasn't accepted, so that the next launch sends it again.
  if (!success) return;
  await keyValueStore.write(phoneKey, phoneId);
  await keyValueStore.write(tokenKey, token);
};

/** Sends the phone's push token to the server. Ignores failures, because the next launch tries again. */
export const onFCMTokenRefresh =
  (token: string): AppThunk<Promise<void>> =>
  async (_, getState) => {
    const deviceId = selectUserDeviceId(getState());
    if (deviceId) await sendToken(deviceId, token).catch(() => undefined);
  };
