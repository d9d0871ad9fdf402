import { StyleSheet, View } from 'react-native';
import type { Outlet } from '@/constants/records/outlet';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { onPressMap, onPressOutletPhone } from '../actions/contactLinks';
import { capitalizeFirstLetter } from '../rules/capitalizeFirstLetter';
import { distanceText, outletAddressLine } from '../rules/outletTexts';
import { CallStoreIcon, GetDirectionsIcon } from './storeIcons';

interface ContactButtonProps {
  icon: React.ReactNode;
  text: string;
  onPress: () => void;
}

const ContactButton = ({ icon, text, onPress }: ContactButtonProps) => (
  <AppTouchable isDimming hitSlop={0} onPress={onPress} style={styles.contact}>
    {icon}
    <AppText size={12} color={appColors.crgba087} style={styles.contactText}>
      {text}
    </AppText>
  </AppTouchable>
);

interface StoreItemProps {
  outlet: Outlet;
  /** Stands before the distance. */
  approximately: string;
  onPress: () => void;
}

/** An outlet in the store directory. A press moves the app there. */
export const StoreItem = ({ outlet, approximately, onPress }: StoreItemProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const address = outletAddressLine(outlet);
  const distance = distanceText(outlet, label);

  return (
    <AppTouchable
      role="link"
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
          {approximately + distance}
        </AppText>
      )}
      {address !== undefined && (
        <View style={styles.contacts}>
          {!!outlet.outlet_address?.contact_number && (
            <ContactButton
              icon={<CallStoreIcon />}
              text={capitalizeFirstLetter(label('call_store', 'CALL STORE'))}
              onPress={() => onPressOutletPhone(outlet)}
            />
          )}
          <ContactButton
            icon={<GetDirectionsIcon />}
            text={label('get_directions', 'Get directions')}
            onPress={() => onPressMap(outlet)}
          />
        </View>
      )}
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  store: { gap: 6, padding: 20, backgroundColor: appColors.cfff },
  contacts: { flexDirection: 'row', gap: 12, marginTop: 8 },
  contact: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 42,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: appColors.crgba02,
    borderRadius: 8,
    borderCurve: 'continuous',
  },
  contactText: { flexShrink: 1 },
});
