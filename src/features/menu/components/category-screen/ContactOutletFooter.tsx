import { StyleSheet, View } from 'react-native';
import { onPressOutletPhone } from '@/features/outlets/actions/contactLinks';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { LocationSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { LogoImage } from '@/ui/layout/LogoImage';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { FoodLicenceSvg, PhoneSvg } from '../menuIcons';

export const ContactOutletFooter = () => {
  const label = useLabel();
  const outlet = useAppSelector(selectSelectedOutlet);
  const licence = useAppSelector((state) => state.applicationState.fassaiLicenseNo);
  if (!outlet) return null;
  const { outlet_address: address } = outlet;

  return (
    <View style={styles.card}>
      <View style={styles.logo}>
        <LogoImage width={dimensions.fullWidth - 30} />
      </View>
      <AppText type="engsemibold" size={16} color={appColors.crgba087} numberOfLines={2}>
        {outlet.name}
      </AppText>
      {address && (
        <View style={styles.row}>
          <LocationSvg fill={appColors.c7C7F8B} width={12} height={15} />
          <AppText size={13} color={appColors.c7c7f8b} numberOfLines={2} style={styles.words}>
            {[address.address_line_1, address.address_line_2, address.city, address.state].join(', ')}
          </AppText>
        </View>
      )}
      {address?.contact_number && (
        <AppTouchable
          role="link"
          isDimming
          hitSlop={{ top: 30, left: 20, right: 20, bottom: 20 }}
          onPress={() => onPressOutletPhone(outlet)}
          style={[styles.row, styles.phone]}
        >
          <PhoneSvg size={14} fill={appColors.c7C7F8B} />
          <AppText size={13} color={appColors.crgba087} numberOfLines={2} style={[styles.words, styles.underlined]}>
            {`${address.country_code ?? ''} ${address.contact_number}`}
          </AppText>
        </AppTouchable>
      )}
      {!!licence && (
        <View style={styles.row}>
          <FoodLicenceSvg />
          <AppText size={11} color={appColors.c7c7f8b}>
            {`${label('licno')} ${licence}`}
          </AppText>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    gap: 12,
    marginHorizontal: 15,
    paddingVertical: 20,
    borderBottomWidth: 1,
    borderBottomColor: appColors.crgba01,
  },
  logo: { alignItems: 'flex-start', marginLeft: -15 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  phone: { width: '50%' },
  words: { flexShrink: 1 },
  underlined: { textDecorationLine: 'underline' },
});
