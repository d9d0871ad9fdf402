import type { OrderingModeTab } from '@/constants/records/outlet';
import { checkIsOrderingModeOff, checkIsOutletOff } from '@/features/outlets/rules/checkIsOff';
import { useNow } from '@/shell/useNow';
import { useAppSelector } from '@/store/hooks';
import {
  selectOrderingModeTabs,
  selectSelectedOrderingMode,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';
import { selectIsFindingOutlet } from '../selectors/selectIsFindingOutlet';

/** Whether the outlet and its ordering modes are off. All flags are false until the outlet is known. */
export const useClosedFlags = () => {
  const now = useNow();
  const outlet = useAppSelector(selectSelectedOutlet);
  const selected = useAppSelector(selectSelectedOrderingMode);
  const modes = Object.values(useAppSelector(selectOrderingModeTabs));
  const isOff = (mode: OrderingModeTab | undefined) => checkIsOrderingModeOff({ orderingModeData: mode }, now);
  const isKnown = !useAppSelector(selectIsFindingOutlet) && modes.length > 0;
  return {
    checkIsOutletClosed: isKnown && checkIsOutletOff({ outlet }, now),
    isSelectedDeliveryConfigIsOff: isKnown && isOff(selected),
    areAllOrderingModesOff: isKnown && modes.every(isOff),
  };
};
export type ClosedFlags = ReturnType<typeof useClosedFlags>;

export const hasAnythingOff = (closedFlags: ClosedFlags) => Object.values(closedFlags).includes(true);
