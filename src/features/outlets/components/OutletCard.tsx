import { type FC, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Outlet } from '@/constants/records/outlet';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectOutletId } from '@/store/slices/applicationState';
import { Location2Svg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { BusyCover } from '@/ui/loaders/BusyCover';
import { AppText } from '@/ui/text/AppText';
import { capitalizeName } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { onPressMap, onPressOutletPhone } from '../actions/contactLinks';
import { pickOutlet } from '../actions/pickOutlet';
import { distanceText, outletAddressLine } from '../rules/outletTexts';
import { CallStoreIcon } from './storeIcons';

interface ChipProps {
  icon: FC<{ fill?: string; width?: number; height?: number }>;
  text: string;
  onPress: () => void;
}

/** The touch area is smaller at the top, because a press on the address above picks the outlet. */
const Chip = ({ icon: Icon, text, onPress }: ChipProps) => (
  <AppTouchable isDimming hitSlop={{ top: 6, bottom: 14, left: 6, right: 6 }} onPress={onPress} style={styles.chip}>
    <Icon fill={appColors.c000} width={12} height={12} />
    <AppText size={10} type="engsemibold" numberOfLines={2} style={styles.chipText}>
      {text}
    </AppText>
  </AppTouchable>
);

/** An outlet in the outlet sheet. */
export const OutletCard = ({ item }: { item: Outlet }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isSelected = useAppSelector((state) => selectOutletId(state) === item.outlet_id);
  /** Stays true, because every press closes the sheet. */
  const [isBusy, setIsBusy] = useState(false);
  const address = outletAddressLine(item);
  const distance = distanceText(item, label);

  const onPress = () => {
    setIsBusy(true);
    // Show the spinner first, because changing the outlet blocks the app for a moment.
    requestAnimationFrame(() => dispatch(pickOutlet(item, { skipIfSelected: true })));
  };

  return (
    <AppTouchable holdsButtons hitSlop={0} isDimming isBusy={isBusy} onPress={onPress} style={styles.card}>
      <AppText type={isSelected ? 'bold' : 'medium'} color={isSelected ? brandColor : appColors.c7c7f8b}>
        {item.name}
      </AppText>
      {address !== undefined && (
        <AppText size={12} color={appColors.c7c7f8b} lineHeight={17}>
          {capitalizeName(address)}
        </AppText>
      )}
      {distance && (
        <AppText size={12} color={appColors.c7c7f8b}>
          {distance}
        </AppText>
      )}
      <View style={styles.chips}>
        {item.outlet_address && (
          <Chip icon={Location2Svg} text={label('locate_store', 'LOCATE STORE')} onPress={() => onPressMap(item)} />
        )}
        {!!item.outlet_address?.contact_number && (
          <Chip
            icon={CallStoreIcon}
            text={label('call_store', 'CALL STORE')}
            onPress={() => onPressOutletPhone(item)}
          />
        )}
      </View>
      {isBusy && <BusyCover color={brandColor} backgroundColor="rgba(255, 255, 255, 0.7)" />}
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  card: {
    gap: 6,
    paddingVertical: 16,
    paddingHorizontal: dimensions.fullWidth * 0.04,
    backgroundColor: appColors.cfff,
    borderBottomWidth: 1,
    borderBottomColor: appColors.crgba01,
  },
  chips: { flexDirection: 'row', gap: 12, marginTop: 6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    flexShrink: 1,
    minHeight: 32,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 8,
    backgroundColor: appColors.cf2f2f2,
  },
  chipText: { flexShrink: 1 },
});
