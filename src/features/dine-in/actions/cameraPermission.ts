import { camera } from '@/platform/camera';
import { setCameraPermissionStatus } from '@/store/setters/dineIn';
import { store } from '@/store/store';

/** A permission that can't be read counts as none. */
export const getCameraPermission = () => camera.permission().catch(() => false as const);

export const checkCameraAccessPermission = async () => (await getCameraPermission()) === 'granted';

export const requestCameraAccessPermission = () =>
  camera.requestPermission().then(
    (answer) => answer === 'granted',
    () => false,
  );

export const getCameraPermissionStatus = async () => {
  const isGranted = (await checkCameraAccessPermission()) || (await requestCameraAccessPermission());
  store.dispatch(setCameraPermissionStatus(isGranted));
};
