import { StyleSheet, View } from 'react-native';
import type { Outlet } from '@/constants/records/outlet';
import { getOutletAvailabilityMessage } from '@/features/outlets/rules/nextOpeningTexts';
import { checkIsOutletOff } from '@/features/outlets/rules/offTests';
import { useLabel } from '@/shell/label';
import { useNow } from '@/shell/useNow';
import { OutletView } from '@/ui/layout/OutletView';
import { appColors } from '@/ui/tokens/colors';
import { OrderingModes } from './OrderingModes';
import { ServiceRow } from './ServiceRow';

interface OutletSummaryProps {
  outlet: Outlet;
  onPressStore: () => void;
}

/** The chosen outlet: where it is, whether it is open, and how guests can order there. */
export const OutletSummary = ({ outlet, onPressStore }: OutletSummaryProps) => {
  const label = useLabel();
  const now = useNow();
  const isOff = checkIsOutletOff({ outlet }, now);
  const nextOpening = outlet.settings?.is_open
    ? getOutletAvailabilityMessage({ label, selectedOutLet: outlet }, now)
    : label('outlet_is_off', 'Outlet is currently Off');

  return (
    <View style={styles.card}>
      <OutletView outletCity={outlet.outlet_address?.city} outletNameValue={outlet.name} onPressStore={onPressStore} />
      <ServiceRow isOpen={!isOff} state={isOff ? nextOpening : label('open_now', 'Open now')} />
      {!isOff && <OrderingModes />}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    paddingTop: 20,
    paddingHorizontal: 20,
    paddingBottom: 12,
    gap: 12,
    borderRadius: 16,
    backgroundColor: appColors.cfff,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.08)',
  },
});
