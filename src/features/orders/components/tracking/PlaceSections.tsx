import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DELIVERY_MODE, PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { addressDetails } from '@/features/location/rules/addressDetails';
import { openInMaps, openPhone } from '@/features/outlets/actions/contactLinks';
import { postalLine } from '@/features/outlets/rules/outletTexts';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectAppFooterLogo, selectBrandColor } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { phoneOf } from '../../rules/phoneOf';
import { AddressIcon, CallIcon, DirectionIcon, ReadyForPickUpIcon } from '../orderIcons';
import { RoundButton } from './RoundButton';

interface SectionRowProps {
  picture: ReactNode;
  title: string;
  /** Names keep their capitalisation. In other titles, each word is capitalised. */
  isName?: boolean;
  detail?: string;
  children?: ReactNode;
}

/** Shows `children`, usually a button, on the right. */
export const SectionRow = ({ picture, title, isName, detail, children }: SectionRowProps) => (
  <View style={styles.row}>
    {picture}
    <View style={styles.words}>
      <AppText size={16} color={appColors.c474b5c} style={!isName && styles.capitals}>
        {title}
      </AppText>
      {detail !== undefined && (
        <AppText size={12} color={appColors.c7c7f8b} style={styles.detail}>
          {detail}
        </AppText>
      )}
    </View>
    {children}
  </View>
);

/** The address that the order is delivered to. */
export const UserLocationSection = ({ order }: { order: OrderRecord }) => {
  const brandColor = useAppSelector(selectBrandColor);
  if (order.ordering_mode?.tab !== DELIVERY_MODE || !order.customer_address) return null;
  return (
    <>
      <SectionRow picture={<AddressIcon fill={brandColor} />} title={addressDetails(order.customer_address)} />
      <SectionSeparator />
    </>
  );
};

/** A button that shows the outlet on a map, for orders that the guest collects. */
export const PickUpOutletSection = ({ order }: { order: OrderRecord }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  if (order.ordering_mode?.tab !== PICK_UP_MODE) return null;
  const onPressLocate = () => openInMaps({ ...order.outlet?.outlet_address });
  return (
    <>
      <SectionRow picture={<ReadyForPickUpIcon fill={brandColor} />} title={label('pick_up')}>
        <RoundButton
          Icon={DirectionIcon}
          turn={45}
          name={label('get_directions', 'Get directions')}
          onPress={onPressLocate}
        />
      </SectionRow>
      <SectionSeparator />
    </>
  );
};

/** The outlet's name and address, with a button to call the outlet. */
export const RestaurantAddress = ({ order: { outlet } }: { order: OrderRecord }) => {
  const label = useLabel();
  const logo = useAppSelector(selectAppFooterLogo);
  const address = outlet?.outlet_address;
  const phone = phoneOf({ country_code: address?.country_code, number: address?.contact_number });
  return (
    <View style={styles.restaurant}>
      <SectionRow
        isName
        picture={
          <AppFastImage source={{ uri: logo }} contentFit="contain" hideLoaderAndHideErrorView style={styles.logo} />
        }
        title={outlet?.name ?? ''}
        detail={`${postalLine(address ?? {})}.`}
      >
        {phone && (
          <RoundButton
            Icon={CallIcon}
            name={label('call_outlet', 'Call the outlet')}
            onPress={() => openPhone(phone)}
          />
        )}
      </SectionRow>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 60,
    paddingHorizontal: 15,
    paddingVertical: 12,
  },
  words: { flex: 1 },
  capitals: { textTransform: 'capitalize' },
  detail: { marginTop: 5 },
  restaurant: { borderBottomWidth: 1, borderBottomColor: appColors.cdedede },
  logo: { width: 20, height: 20 },
});
