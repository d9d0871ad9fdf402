import { StyleSheet, View } from 'react-native';
import type { Outlet } from '@/constants/records/outlet';
import { checkIsOutletOff } from '@/features/outlets/rules/checkIsOff';
import { getOutletAvailabilityMessage } from '@/features/outlets/rules/nextOpeningTexts';
import { useLabel } from '@/shell/label';
import { useNow } from '@/shell/useNow';
import { OutletView } from '@/ui/layout/OutletView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { HomeCard } from './HomeCard';
import { OrderingModes } from './OrderingModes';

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
    <HomeCard style={styles.card}>
      <View style={styles.place}>
        <OutletView
          outletCity={outlet.outlet_address?.city}
          outletNameValue={outlet.name}
          onPressStore={onPressStore}
        />
        <View style={styles.service}>
          <View style={[styles.dot, { backgroundColor: isOff ? appColors.c898989 : appColors.c008A36 }]} />
          <AppText size={12} color={appColors.crgba062}>
            {isOff ? nextOpening : label('open_now', 'Open now')}
          </AppText>
        </View>
      </View>
      {!isOff && <OrderingModes />}
    </HomeCard>
  );
};

const styles = StyleSheet.create({
  card: { padding: 16, gap: 16 },
  place: { gap: 10 },
  service: { flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 2 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
