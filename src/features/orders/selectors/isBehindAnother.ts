import { isNotNil } from 'es-toolkit/predicate/isNotNil';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { isInFront } from '@/shell/navigationRef';
import type { RootState } from '@/store/state';

/** The guest looks at another order on its screen: this one must not take its place there. */
export const isBehindAnother = ({ orderState }: RootState, id: ServerId) => {
  const isTracking = isInFront('order-placed-screen');
  return isTracking && isNotNil(orderState.activeOrderId) && !isSameId(orderState.activeOrderId, id);
};
