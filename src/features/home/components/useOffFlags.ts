import { checkIsOrderingModeOff, checkIsOutletOff } from '@/features/outlets/rules/checkIsOff';
import { useNow } from '@/shell/useNow';
import { useAppSelector } from '@/store/hooks';
import {
  selectOrderingModeTabs,
  selectSelectedOrderingMode,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';

/** What of the outlet is closed. Before its modes are known nothing is. */
export const useOffFlags = () => {
  const now = useNow();
  const outlet = useAppSelector(selectSelectedOutlet);
  const selected = useAppSelector(selectSelectedOrderingMode);
  const modes = Object.values(useAppSelector(selectOrderingModeTabs));
  const isOff = (orderingModeData = selected) => checkIsOrderingModeOff({ orderingModeData }, now);
  const hasModes = modes.length > 0;
  return {
    checkIsOutletClosed: hasModes && checkIsOutletOff({ outlet }, now),
    isSelectedDeliveryConfigIsOff: hasModes && isOff(),
    areAllOrderingModesOff: hasModes && modes.every((mode) => isOff(mode)),
  };
};
export type OffFlags = ReturnType<typeof useOffFlags>;
