import { StyleSheet, View } from 'react-native';
import type { MenuItemView } from '@/constants/records/menuViews';
import { AddedBadge } from '@/features/menu/components/add-control/AddedBadge';
import { AvailabilityBox } from '@/features/menu/components/add-control/AvailabilityBox';
import { useAddControl } from '@/features/menu/components/add-control/useAddControl';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { PlusSize8Svg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { KeepUncovered } from '@/ui/layout/KeepUncovered';
import { AppText } from '@/ui/text/AppText';
import { DisableUpdateQuantity, largeBox, UpdateQuantityButton } from './steppers';
import { TintedBox } from './TintedBox';

interface AddButtonProps {
  foodItem: MenuItemView;
  /** Whether the control overlaps the bottom of a picture. */
  hasImage?: boolean;
}

type Control = ReturnType<typeof useAddControl>;

const ControlView = ({ control, foodItem, hasImage }: AddButtonProps & { control: Control }) => {
  const brandColor = useAppSelector(selectBrandColor);
  switch (control.state) {
    case 'availability':
      return (
        <TintedBox style={largeBox}>
          <AvailabilityBox foodItem={foodItem} color={brandColor} style={largeBox} />
        </TintedBox>
      );
    case 'stepper':
      return <UpdateQuantityButton quantity={control.quantity} onQuantityUpdate={control.onQuantityUpdate} />;
    case 'closed stepper':
      return (
        <AppTouchable hitSlop={6} onPress={control.onPressClosedStepper}>
          <DisableUpdateQuantity quantity={control.quantity} />
        </AppTouchable>
      );
    case 'added':
      return <AddedBadge isGrey={control.isClosed} />;
    case 'add':
      return (
        <control.AddFrame>
          <AppTouchable isDimming={!hasImage} hitSlop={6} aria-label={control.addLabel} onPress={control.onPressAdd}>
            <TintedBox style={largeBox}>
              <AppText size={20} type="engsemibold" color={brandColor}>
                ADD
              </AppText>
              <View style={styles.plus}>
                <PlusSize8Svg fill={brandColor} />
              </View>
            </TintedBox>
          </AppTouchable>
        </control.AddFrame>
      );
  }
};

/** The add control of a featured dish. */
export const AddButton = ({ foodItem, hasImage = false }: AddButtonProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const control = useAddControl({ foodItem, kind: 'featured' });
  const isOverPicture = hasImage && control.state !== 'added';
  return (
    <View style={styles.control}>
      <KeepUncovered style={isOverPicture && [styles.over, { bottom: -largeBox.height / 2 }]}>
        <ControlView control={control} foodItem={foodItem} hasImage={hasImage} />
      </KeepUncovered>
      {control.isCustomisable && (
        // Right below the control, half of which extends beyond the picture.
        <View style={hasImage && [styles.over, { top: '100%', marginTop: 17 }]}>
          <AppText
            size={9}
            type="engsemibold"
            color={brandColor}
            numberOfLines={1}
            adjustsFontSizeToFit
            style={styles.caption}
          >
            {label('customisable')}
          </AppText>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  control: { alignItems: 'center' },
  over: { position: 'absolute', alignSelf: 'center', alignItems: 'center' },
  plus: { position: 'absolute', top: 8, right: 8 },
  caption: { marginTop: 4, width: largeBox.width, textAlign: 'center', letterSpacing: 1.2 },
});
