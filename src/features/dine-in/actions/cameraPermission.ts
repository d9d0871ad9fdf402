import { camera } from '@/platform/camera';
import { setCameraPermissionStatus } from '@/store/setters/dineIn';
import { store } from '@/store/store';

/** Reads the permission without asking the guest. Resolves to false if that fails. */
export const getCameraPermission = () => camera.permission().catch(() => false as const);

export const checkCameraAccessPermission = async () => (await getCameraPermission()) === 'granted';

const requestCameraAccessPermission = () =>
  camera.requestPermission().then(
    (answer) => answer === 'granted',
    () => false,
  );

/**
 * In spite of its name, asks the guest for access to the camera and stores the answer. Doesn't ask if they have already
 * granted it.
 */
export const getCameraPermissionStatus = async () => {
  const isGranted = (await checkCameraAccessPermission()) || (await requestCameraAccessPermission());
  store.dispatch(setCameraPermissionStatus(isGranted));
};
