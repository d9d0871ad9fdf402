import { isNotNil } from 'es-toolkit/predicate/isNotNil';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { isInFront } from '@/shell/navigationRef';
import type { RootState } from '@/store/state';

/** True while the guest is tracking an order other than `id`. The screen must keep showing that order. */
export const isAnotherOrderShown = ({ orderState }: RootState, id: ServerId) => {
  const isTracking = isInFront('order-placed-screen');
  return isTracking && isNotNil(orderState.activeOrderId) && !isSameId(orderState.activeOrderId, id);
};
