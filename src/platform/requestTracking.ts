import { isAvailable, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import type { RequestTracking } from './requestTracking.types';

export const requestTracking: RequestTracking = async () => {
  if (!isAvailable()) return 'unavailable';
  const { granted } = await requestTrackingPermissionsAsync();
  return granted ? 'granted' : 'denied';
};
