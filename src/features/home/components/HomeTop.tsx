import { StyleSheet, View } from 'react-native';
import { HomeScreenServiceClosed } from '@/features/outlets/components/HomeScreenServiceClosed';
import { OrderingModeInfoView } from '@/features/outlets/components/OrderingModeInfoView';
import { checkIsOrderingModeOff, checkIsOutletOff } from '@/features/outlets/rules/checkIsOff';
import { useNow } from '@/shell/useNow';
import { useAppSelector } from '@/store/hooks';
import {
  selectOrderingModeTabs,
  selectSelectedOrderingMode,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';
import { LogoImage } from '@/ui/layout/LogoImage';

/**
 * The logo, or in its place what the guest has to know before ordering: in a place of its own the notice would move the
 * modes away from under the finger that chooses one.
 */
export const HomeTop = () => {
  const now = useNow();
  const outlet = useAppSelector(selectSelectedOutlet);
  const selected = useAppSelector(selectSelectedOrderingMode);
  const modes = Object.values(useAppSelector(selectOrderingModeTabs));

  const isOff = (orderingModeData = selected) => checkIsOrderingModeOff({ orderingModeData }, now);
  const off = {
    checkIsOutletClosed: checkIsOutletOff({ outlet }, now),
    // Without any mode nothing is known yet.
    isSelectedDeliveryConfigIsOff: modes.length > 0 && isOff(),
    areAllOrderingModesOff: modes.length > 0 && modes.every(isOff),
  };
  const isAnythingOff = outlet && Object.values(off).includes(true);
  return (
    <>
      <View style={styles.top}>{isAnythingOff ? <HomeScreenServiceClosed {...off} /> : <LogoImage />}</View>
      {outlet && !isAnythingOff && <OrderingModeInfoView />}
    </>
  );
};

const styles = StyleSheet.create({
  // As high as the notice, and from one side of the screen to the other.
  top: { minHeight: 90, marginHorizontal: -20, paddingVertical: 12, alignItems: 'center', justifyContent: 'center' },
});
