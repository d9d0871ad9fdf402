import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Outlet } from '@/constants/records/outlet';
import { useLabel } from '@/shell/label';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { onPressMap, onPressOutletPhone } from '../actions/contactLinks';
import { capitalizeFirstLetter } from '../rules/capitalizeFirstLetter';
import { CallStoreIcon, GetDirectionsIcon } from './storeIcons';

interface ContactButtonProps {
  icon: ReactNode;
  text: string;
  onPress: () => void;
}

const ContactButton = ({ icon, text, onPress }: ContactButtonProps) => (
  <AppTouchable isDimming hitSlop={0} onPress={onPress} style={styles.contact}>
    {icon}
    <AppText size={12} color={appColors.crgba087} style={styles.text}>
      {text}
    </AppText>
  </AppTouchable>
);

/** Buttons that call the outlet, if it has a phone number, and show it on a map. */
export const OutletContacts = ({ outlet }: { outlet: Outlet }) => {
  const label = useLabel();
  if (!outlet.outlet_address) return null;
  return (
    <View style={styles.contacts}>
      {!!outlet.outlet_address.contact_number && (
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
  );
};

const styles = StyleSheet.create({
  contacts: { flexDirection: 'row', gap: 12 },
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
  text: { flexShrink: 1 },
});
