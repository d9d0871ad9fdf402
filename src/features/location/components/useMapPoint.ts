import type { LatLong } from '@/constants/records/address';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';

/** Returns the location that the map shows: the guest's or, if that is unknown, the selected outlet's. */
export const useMapPoint = (): LatLong | undefined => {
  const point = useAppSelector((state) => selectUserLatLong(state) ?? selectSelectedOutlet(state)?.outlet_address);
  const latitude = Number(point?.latitude);
  const longitude = Number(point?.longitude);
  return latitude && longitude ? { latitude, longitude } : undefined;
};
