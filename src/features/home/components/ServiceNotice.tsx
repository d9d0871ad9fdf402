import { StyleSheet, View } from 'react-native';
import { HomeScreenServiceClosed } from '@/features/outlets/components/HomeScreenServiceClosed';
import { OrderingModeInfoView } from '@/features/outlets/components/OrderingModeInfoView';
import { checkIsOrderingModeOff, checkIsOutletOff } from '@/features/outlets/rules/offTests';
import { useNow } from '@/shell/useNow';
import { useAppSelector } from '@/store/hooks';
import {
  selectOrderingModeTabs,
  selectSelectedOrderingMode,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';

/** What the guest has to know before ordering: that something is off, or about to close. */
export const ServiceNotice = () => {
  const now = useNow();
  const outlet = useAppSelector(selectSelectedOutlet);
  const selected = useAppSelector(selectSelectedOrderingMode);
  const modes = Object.values(useAppSelector(selectOrderingModeTabs));
  if (!outlet) return null;

  const isOff = (orderingModeData = selected) => checkIsOrderingModeOff({ orderingModeData }, now);
  const off = {
    checkIsOutletClosed: checkIsOutletOff({ outlet }, now),
    // Without any mode nothing is known yet.
    isSelectedDeliveryConfigIsOff: modes.length > 0 && isOff(),
    areAllOrderingModesOff: modes.length > 0 && modes.every(isOff),
  };
  if (!Object.values(off).includes(true)) return <OrderingModeInfoView />;
  return (
    <View style={styles.closed}>
      <HomeScreenServiceClosed {...off} />
    </View>
  );
};

// The notice lies over what is below it: this keeps its place free, from one side of the screen to the other.
const styles = StyleSheet.create({ closed: { height: 84, marginHorizontal: -20 } });
