import { ScrollView, StyleSheet, View } from 'react-native';
import type { NewOutlet } from '@/constants/records/outlet';
import { openInMaps, openPhone } from '@/features/outlets/actions/contactLinks';
import { CallStoreIcon } from '@/features/outlets/components/storeIcons';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleFrenchiseeInquaryModal } from '@/store/setters/modals';
import { selectBrandColor } from '@/store/slices/applicationState';
import { LocationMarkerSvg } from '@/ui/icons/icons';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { StoreFrontIcon } from '../homeScreenIcons';

const screenWidth = dimensions.fullWidth;
const height = (0.53 * screenWidth) / 1.53;

const EnquiryBanner = ({ image }: { image?: string | null }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  return (
    <AppTouchable
      aria-label={label('franchiseenquiry', 'Franchise Enquiry')}
      hitSlop={0}
      onPress={() => dispatch(toggleFrenchiseeInquaryModal({ isVisible: true }))}
      style={styles.enquiry}
    >
      <AppFastImage source={{ uri: image }} contentFit="cover" style={styles.picture} />
    </AppTouchable>
  );
};

const NewOutletCard = ({ outlet, width }: { outlet: NewOutlet; width: number }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const logo = useAppSelector((state) => state.applicationState.appFooterLogo);
  const { contact_number: number, latitude, longitude } = outlet;
  const address = [outlet.address_line_1, outlet.address_line_2, outlet.city, outlet.state];
  return (
    <View style={[styles.card, { width }]}>
      <View style={styles.row}>
        <StoreFrontIcon fill={brandColor} width={22} height={22} />
        <AppText isNumericValue size={22} type="bold" numberOfLines={2} style={styles.name}>
          {outlet.name}
        </AppText>
        {!!logo && <AppFastImage source={{ uri: logo }} contentFit="contain" style={styles.logo} />}
      </View>
      {address.every(Boolean) && (
        <AppText size={14} color={appColors.cgray} numberOfLines={2}>
          {address.join(', ')}
        </AppText>
      )}
      <View style={styles.actions}>
        {latitude != null && longitude != null && (
          <AppTouchable onPress={() => openInMaps(outlet)} style={styles.action}>
            <LocationMarkerSvg fill={appColors.c000} width={12} height={12} />
            <AppText size={10} type="engsemibold" color={appColors.c000}>
              {label('locate_store', 'LOCATE STORE')}
            </AppText>
          </AppTouchable>
        )}
        {!!number && (
          <AppTouchable onPress={() => openPhone(number)} style={styles.action}>
            <CallStoreIcon fill={appColors.c000} width={12} height={12} />
            <AppText size={10} type="engsemibold" color={appColors.c000}>
              {label('call_store', 'CALL STORE')}
            </AppText>
          </AppTouchable>
        )}
      </View>
    </View>
  );
};

interface FranchiseeInquiryAndNewOutletBannerProps {
  isShowNewOutletBanner: boolean;
  image?: string | null;
  newAddedOutletList?: NewOutlet[] | null;
}

/** Shows either the new outlets or the banner for franchise enquiries, never both. */
export const FranchiseeInquiryAndNewOutletBanner = ({
  isShowNewOutletBanner,
  image,
  newAddedOutletList,
}: FranchiseeInquiryAndNewOutletBannerProps) => {
  const label = useLabel();
  if (!isShowNewOutletBanner) return <EnquiryBanner image={image} />;
  const outlets = newAddedOutletList ?? [];
  return (
    <View style={styles.section}>
      <AppText role="heading" size={18} type="bold" numberOfLines={1} adjustsFontSizeToFit style={styles.title}>
        {label('newely_launched_outlets', 'Newely Launched Outlets')}
      </AppText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.list}>
        {outlets.map((outlet, index) => (
          <NewOutletCard
            key={index}
            outlet={outlet}
            width={outlets.length === 1 ? screenWidth - 30 : 0.83 * screenWidth}
          />
        ))}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  enquiry: { marginHorizontal: 15 },
  picture: { height, borderRadius: 3 },
  section: { gap: 15 },
  title: { marginHorizontal: 20 },
  list: { gap: 10, paddingHorizontal: 15 },
  card: { minHeight: height, gap: 6, padding: 10, borderRadius: 10, borderWidth: 1, borderColor: appColors.ce2ddd },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1 },
  logo: { width: 0.1 * screenWidth, height: 0.1 * screenWidth },
  actions: { flexDirection: 'row', gap: 10, marginTop: 'auto' },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    padding: 8,
    borderRadius: 8,
    backgroundColor: '#dddddd',
  },
});
