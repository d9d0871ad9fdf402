import { StyleSheet, View } from 'react-native';
import type { Outlet } from '@/constants/records/outlet';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { distanceText, outletAddressLine } from '../rules/outletTexts';
import { OutletContacts } from './OutletContacts';

interface StoreItemProps {
  outlet: Outlet;
  distancePrefix: string;
  onPress: () => void;
}

/** An outlet in the store directory. */
export const StoreItem = ({ outlet, distancePrefix, onPress }: StoreItemProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const address = outletAddressLine(outlet);
  const distance = distanceText(outlet, label);

  return (
    <AppTouchable
      holdsButtons
      hitSlop={0}
      onPress={onPress}
      style={({ pressed }) => [styles.store, pressed && { opacity: 0.7 }]}
    >
      <AppText size={16} color={brandColor}>
        {outlet.name}
      </AppText>
      {address !== undefined && (
        <AppText size={12} color={appColors.crgba062} lineHeight={17}>
          {address}
        </AppText>
      )}
      {distance && (
        <AppText size={12} color={appColors.crgba062}>
          {distancePrefix + distance}
        </AppText>
      )}
      {address !== undefined && (
        <View style={styles.contacts}>
          <OutletContacts outlet={outlet} />
        </View>
      )}
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  store: { gap: 6, padding: 20, backgroundColor: appColors.cfff },
  contacts: { marginTop: 8 },
});
