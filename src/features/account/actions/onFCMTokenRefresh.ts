import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { deviceInfo } from '@/platform/deviceInfo';
import { keyValueStore } from '@/platform/keyValueStore';
import { selectUserDeviceId } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** Which token the server was told, and for which phone: a backup may have moved here from another one. */
const tokenKey = 'fcmToken';
const phoneKey = 'device_id';

const sendToken = async (deviceId: number, token: string) => {
  const phoneId = await deviceInfo.uniqueId();
  const [toldPhone, toldToken] = [await keyValueStore.read(phoneKey), await keyValueStore.read(tokenKey)];
  if (toldPhone === phoneId && toldToken === token) return;
  const { success } = await appPutRequest(ApiEndpoints.update_fcm_token(deviceId), { token });
  // One that the server did not take is sent again next time, or no message would ever find this phone.
  if (!success) return;
  await keyValueStore.write(phoneKey, phoneId);
  await keyValueStore.write(tokenKey, token);
};

/** Tells the server where its messages to this phone go. Nothing is said of a failure: the next start tries again. */
export const onFCMTokenRefresh =
  (token: string): AppThunk<Promise<void>> =>
  async (_, getState) => {
    const deviceId = selectUserDeviceId(getState());
    if (deviceId) await sendToken(deviceId, token).catch(() => undefined);
  };
