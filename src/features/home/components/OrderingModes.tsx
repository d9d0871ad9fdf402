import { colord } from 'colord';
import { StyleSheet, View } from 'react-native';
import { PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { updateDataOnTabChange } from '@/features/outlets/actions/updateDataOnTabChange';
import { checkIsOrderingModeOff } from '@/features/outlets/rules/checkIsOff';
import { getDeliveryConfigAvailabilityMessage } from '@/features/outlets/rules/nextOpeningTexts';
import { useLabel } from '@/shell/label';
import { useNow } from '@/shell/useNow';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { toggleTakeAwayInfoModal } from '@/store/setters/modals';
import { selectBrandColor, selectOrderingModeTabs, selectSelectedModeKey } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { modeIcons } from './homeIcons';

/** A shade darker than the dot's green, which is too pale for small letters. */
const openGreen = colord(appColors.c008A36).darken(0.03).toHex();

const chooseMode =
  (mode: OrderingModeTab): AppThunk =>
  (dispatch) => {
    dispatch(setSelectedDeliveryOption(mode.key));
    void dispatch(
      updateDataOnTabChange({ data: mode, newRestaurantOrderingMode: mode.restaurantOrderingMode ?? mode.key }),
    );
    if (mode.key === PICK_UP_MODE) dispatch(toggleTakeAwayInfoModal({ isVisible: true }));
  };

const ModeTile = ({ mode, isSelected }: { mode: OrderingModeTab; isSelected: boolean }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isOff = checkIsOrderingModeOff({ orderingModeData: mode }, useNow());
  const state = isOff
    ? (getDeliveryConfigAvailabilityMessage({ label, tabItem: mode }) ?? label('temporary_off'))
    : label('open_now', 'Open now');
  const Icon = modeIcons[mode.key];
  const look = isSelected
    ? { icon: appColors.cfff, name: appColors.cfff, state: appColors.cfff }
    : { icon: brandColor, name: appColors.crgba087, state: isOff ? appColors.crgba062 : openGreen };

  return (
    <AppTouchable
      role="radio"
      aria-checked={isSelected}
      isDimming
      hitSlop={0}
      style={[styles.tile, isSelected && { backgroundColor: brandColor, borderColor: brandColor }]}
      onPress={() => dispatch(chooseMode(mode))}
    >
      <Icon fill={look.icon} />
      <AppText type="bold" color={look.name} style={styles.words}>
        {mode.label}
      </AppText>
      <AppText size={11} color={look.state} lineHeight={15} style={styles.words}>
        {state}
      </AppText>
    </AppTouchable>
  );
};

/** How guests can order at the chosen outlet. */
export const OrderingModes = () => {
  const label = useLabel();
  const modes = Object.values(useAppSelector(selectOrderingModeTabs));
  const selected = useAppSelector(selectSelectedModeKey);
  if (!modes.length) return null;
  return (
    <View role="radiogroup" aria-label={label('ordering_mode', 'How would you like to order?')} style={styles.modes}>
      {modes.map((mode) => (
        <ModeTile key={mode.key} mode={mode} isSelected={mode.key === selected} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  modes: { flexDirection: 'row', gap: 8 },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    paddingVertical: 14,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: appColors.crgba01,
    borderRadius: 12,
    borderCurve: 'continuous',
  },
  words: { textAlign: 'center' },
});
