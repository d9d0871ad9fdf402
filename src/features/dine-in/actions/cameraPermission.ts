import { camera } from '@/platform/camera';
import { setCameraPermissionStatus } from '@/store/setters/dineIn';
import { store } from '@/store/store';

/** Resolves to false if the permission can't be read. */
export const getCameraPermission = () => camera.permission().catch(() => false as const);

export const checkCameraAccessPermission = async () => (await getCameraPermission()) === 'granted';

export const requestCameraAccessPermission = () =>
  camera.requestPermission().then(
    (answer) => answer === 'granted',
    () => false,
  );

/** Asks for access to the camera unless it is already granted, and stores the answer. */
export const getCameraPermissionStatus = async () => {
  const isGranted = (await checkCameraAccessPermission()) || (await requestCameraAccessPermission());
  store.dispatch(setCameraPermissionStatus(isGranted));
};
