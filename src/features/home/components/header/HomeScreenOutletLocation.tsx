import type { ComponentRef, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectSelectedOutlet } from '@/store/slices/applicationState';
import { LocationMarkerSvg, RightArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { loader } from '@/ui/loaders/loader';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { selectIsFindingOutlet } from '../../selectors/selectIsFindingOutlet';
import { OutletName } from './OutletName';

const PillLoader = loader(dimensions.fullWidth - 32, 48, [
  { x: 0, y: 0, width: dimensions.fullWidth - 32, height: 48, radius: 10 },
]);

interface HomeScreenOutletLocationProps {
  handleSelectOutlet: () => void;
  /** The pill. Measured to find out where to show the card with the outlet's details. */
  ref: Ref<ComponentRef<typeof View>>;
}

/** Shows the outlet that the guest orders from. */
export const HomeScreenOutletLocation = ({ handleSelectOutlet, ref }: HomeScreenOutletLocationProps) => {
  const outlet = useAppSelector(selectSelectedOutlet);
  const brandColor = useAppSelector(selectBrandColor);
  const isLoading = useAppSelector(selectIsFindingOutlet);
  if (!isLoading && !outlet) return null;

  return (
    <View ref={ref} collapsable={false} style={styles.strip}>
      {isLoading || !outlet ? (
        <PillLoader />
      ) : (
        <AppTouchable isDimming hitSlop={0} onPress={handleSelectOutlet} style={styles.pill}>
          <LocationMarkerSvg fill={brandColor} />
          <OutletName outlet={outlet} />
          <RightArrowSvg />
        </AppTouchable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  strip: { marginHorizontal: 16, marginBottom: 12, height: 48 },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    borderRadius: 10,
    borderCurve: 'continuous',
    borderWidth: 1,
    borderColor: appColors.ce2ddd,
    backgroundColor: appColors.cfff,
  },
});
