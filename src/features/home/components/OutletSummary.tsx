import { StyleSheet, View } from 'react-native';
import type { Outlet } from '@/constants/records/outlet';
import {
  getDeliveryConfigAvailabilityMessage,
  getOutletAvailabilityMessage,
} from '@/features/outlets/rules/nextOpeningTexts';
import { checkIsOrderingModeOff, checkIsOutletOff } from '@/features/outlets/rules/offTests';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectOrderingModeTabs } from '@/store/slices/applicationState';
import { OutletView } from '@/ui/layout/OutletView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface ServiceProps {
  name?: string;
  isOpen: boolean;
  /** "Open now", or when it opens next. */
  state: string;
}

const Service = ({ name, isOpen, state }: ServiceProps) => (
  <View style={styles.service}>
    {name !== undefined && (
      <AppText color={appColors.crgba087} style={styles.name}>
        {name}
      </AppText>
    )}
    <View style={[styles.dot, { backgroundColor: isOpen ? appColors.c008A36 : appColors.c898989 }]} />
    <AppText size={12} color={appColors.crgba062} style={styles.state}>
      {state}
    </AppText>
  </View>
);

interface OutletSummaryProps {
  outlet: Outlet;
  onPressStore: () => void;
}

/** The chosen outlet: where it is, whether it is open, and how guests can order there. */
export const OutletSummary = ({ outlet, onPressStore }: OutletSummaryProps) => {
  const label = useLabel();
  const modes = Object.values(useAppSelector(selectOrderingModeTabs));
  const openNow = label('open_now', 'Open now');
  const isOff = checkIsOutletOff({ outlet });
  const nextOpening = outlet.settings?.is_open
    ? getOutletAvailabilityMessage({ label, selectedOutLet: outlet })
    : label('outlet_is_off', 'Outlet is currently Off');

  return (
    <View style={styles.card}>
      <OutletView outletCity={outlet.outlet_address?.city} outletNameValue={outlet.name} onPressStore={onPressStore} />
      <Service isOpen={!isOff} state={isOff ? nextOpening : openNow} />
      {!isOff && (
        <View style={styles.modes}>
          {modes.map((mode) => {
            const isModeOff = checkIsOrderingModeOff({ orderingModeData: mode });
            const later = getDeliveryConfigAvailabilityMessage({ label, tabItem: mode }) ?? label('temporary_off');
            return <Service key={mode.key} name={mode.label} isOpen={!isModeOff} state={isModeOff ? later : openNow} />;
          })}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    padding: 20,
    gap: 12,
    borderRadius: 16,
    backgroundColor: appColors.cfff,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.08)',
  },
  modes: { gap: 10, paddingTop: 12, borderTopWidth: 1, borderTopColor: appColors.crgba01 },
  service: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  state: { flexShrink: 1 },
});
