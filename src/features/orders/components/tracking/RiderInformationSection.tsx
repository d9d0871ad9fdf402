import { StyleSheet } from 'react-native';
import { DELIVERY_MODE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { recordOrNull } from '@/constants/serverValues';
import { openPhone } from '@/features/outlets/actions/contactLinks';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import {
  isOrderDelivered,
  isRiderPickedUpOrder,
  isRiderReachedRestaurant,
  isRiderReachedToLocation,
} from '../../rules/orderStatus';
import { phoneOf } from '../../rules/phoneOf';
import { CallIcon, OnTheWayIcon } from '../orderIcons';
import { SectionRow } from './PlaceSections';
import { RoundButton } from './RoundButton';

const useRiderStatus = (order: OrderRecord) => {
  const label = useLabel();
  // The restaurant's labels are capitalised, but the fallbacks aren't.
  const say = (key: string, fallback: string) => setFirstCharacterCapital(label(key)) || fallback;
  if (isOrderDelivered(order)) return undefined;
  if (isRiderReachedRestaurant(order)) return say('rider_has_reached_to_restaurant', 'rider has reached to restaurant');
  if (isRiderPickedUpOrder(order))
    return say('rider_is_on_its_way_to_your_place', "rider is on it's way to your place");
  if (isRiderReachedToLocation(order)) return say('rider_has_reached_your_location', 'rider has reached your location');
  return say('rider_is_on_the_way_to_restaurant', 'rider is on the way to restaurant');
};

export const RiderInformationSection = ({ order }: { order: OrderRecord }) => {
  const label = useLabel();
  const status = useRiderStatus(order);
  const brandColor = useAppSelector(selectBrandColor);
  if (order.ordering_mode?.tab !== DELIVERY_MODE) return null;

  const rider = recordOrNull(order.rider_information);
  const icon = <OnTheWayIcon fill={brandColor} />;
  if (!rider)
    return (
      <>
        <SectionRow isName picture={icon} title={setFirstCharacterCapital(label('rider_not_assigned'))} />
        <SectionSeparator />
      </>
    );

  const { first_name, last_name, country_code, mobile_number: number } = rider;
  const phone = phoneOf({ country_code, number });
  const photo = rider.profile_upload_id?.image_url;
  return (
    <>
      <SectionRow
        isName
        picture={photo ? <AppFastImage source={{ uri: photo }} contentFit="contain" style={styles.photo} /> : icon}
        title={[first_name, last_name].filter(Boolean).join(' ')}
        detail={status}
      >
        {phone && (
          <RoundButton Icon={CallIcon} name={label('call_rider', 'Call the rider')} onPress={() => openPhone(phone)} />
        )}
      </SectionRow>
      <SectionSeparator />
    </>
  );
};

const styles = StyleSheet.create({ photo: { width: 45, height: 45, borderRadius: 4 } });
