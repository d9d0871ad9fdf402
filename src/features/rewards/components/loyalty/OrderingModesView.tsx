import { StyleSheet, View } from 'react-native';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { modePictures } from '@/features/outlets/components/modePictures';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const pictures = modePictures(18);

interface OrderingModeCircleProps {
  mode: OrderingModeTab;
  isActive: boolean;
  onPress: () => void;
}

const OrderingModeCircle = ({ mode, isActive, onPress }: OrderingModeCircleProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const Picture = pictures[mode.internalName];
  return (
    <AppTouchable
      role="tab"
      aria-selected={isActive}
      aria-label={mode.display_name}
      hitSlop={0}
      onPress={onPress}
      style={[styles.ring, { borderColor: isActive ? brandColor : appColors.cfff }]}
    >
      <View style={[styles.disc, { backgroundColor: brandColor }]}>
        <Picture />
        <AppText
          size={7}
          type="bold"
          uppercase
          numberOfLines={1}
          adjustsFontSizeToFit
          color={appColors.cfff}
          style={styles.name}
        >
          {mode.display_name}
        </AppText>
      </View>
    </AppTouchable>
  );
};

interface OrderingModesViewProps {
  modes: OrderingModeTab[];
  activeMode?: OrderingModeTab;
  onPress: (mode: OrderingModeTab, index: number) => void;
  /** The position of the circle that the pointer connects to the text below. */
  pointerIndex: number;
}

/** Lets the guest compare ordering modes with different cashback percentages. */
export const OrderingModesView = ({ modes, activeMode, onPress, pointerIndex }: OrderingModesViewProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View role="tablist" style={styles.row}>
      {modes.map((mode, index) => (
        <OrderingModeCircle
          key={mode.internalName}
          mode={mode}
          isActive={mode === activeMode}
          onPress={() => onPress(mode, index)}
        />
      ))}
      <View style={[styles.pointer, { left: FIRST_POINTER + pointerIndex * (RING + GAP) }]}>
        <View style={[styles.dot, { backgroundColor: brandColor }]} />
      </View>
    </View>
  );
};

const RING = 55;
const GAP = 10;
const PADDING = 15;
const POINTER = 21;
/** Centres the pointer under the first circle. */
const FIRST_POINTER = PADDING + (RING - POINTER) / 2;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: GAP,
    marginHorizontal: -PADDING,
    paddingHorizontal: PADDING,
    paddingBottom: 16,
    borderBottomWidth: 1,
    borderBottomColor: appColors.ce7e7e7,
  },
  ring: { width: RING, height: RING, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 28 },
  disc: { width: 45, height: 45, gap: 2, alignItems: 'center', justifyContent: 'center', borderRadius: 23 },
  /** Narrower than the circle that contains the name, because the name is below the middle of that circle. */
  name: { width: 37, textAlign: 'center' },
  pointer: {
    position: 'absolute',
    bottom: -1,
    width: POINTER,
    height: 11,
    alignItems: 'center',
    paddingTop: 4,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: appColors.ce7e7e7,
    borderTopLeftRadius: POINTER / 2,
    borderTopRightRadius: POINTER / 2,
    backgroundColor: appColors.cfff,
  },
  dot: { width: 5, height: 5, borderRadius: 3 },
});
