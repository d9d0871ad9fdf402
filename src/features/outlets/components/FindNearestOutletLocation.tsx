import { StyleSheet, View } from 'react-native';
import { system } from '@/platform/system';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { Circles2Svg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { type NearestOutletSearch, useFindNearestOutlet } from './useFindNearestOutlet';

/** The button below the lists of the store directory. */
export const FindNearestOutletLocation = ({
  isLocatingNearestOutlet,
  setIsLocatingNearestOutlet,
}: NearestOutletSearch) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const onPressFindNearestOutlet = useFindNearestOutlet(setIsLocatingNearestOutlet);

  return (
    <View style={[styles.panel, system === 'ios' ? styles.shadow : styles.line]}>
      <AppTouchable
        isDimming
        hitSlop={0}
        isBusy={isLocatingNearestOutlet}
        onPress={onPressFindNearestOutlet}
        style={[styles.button, { backgroundColor: brandColor }]}
      >
        <Circles2Svg />
        <AppText
          size={18}
          type="engsemibold"
          numberOfLines={1}
          adjustsFontSizeToFit
          color={appColors.cfff}
          style={styles.text}
        >
          {label('select_nearest_store', 'SELECT NEAREST STORE')}
        </AppText>
      </AppTouchable>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { paddingTop: 15, backgroundColor: appColors.cfff },
  shadow: { paddingBottom: 15, boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.1)' },
  line: { paddingBottom: 30, borderTopWidth: 1, borderTopColor: appColors.crgba01 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    marginHorizontal: 20,
    paddingHorizontal: 16,
    paddingVertical: 15,
    borderRadius: 8,
    borderCurve: 'continuous',
  },
  text: { flexShrink: 1 },
});
